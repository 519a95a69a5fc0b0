// Group ordering has no server behind it: its pages show these.

export interface BasketRow {
  name: string
  spec?: string
  count: string
  price: string
}

export const dinerBaskets: BasketRow[][] = [
  [
    { name: '番茄鸡蛋盖饭', spec: '规格', count: '×1', price: '￥16' },
    { name: '紫菜蛋花汤', spec: '规格', count: '×1', price: '￥9' },
  ],
]

export const hostBasket: BasketRow[] = [
  { name: '红烧牛腩饭', count: 'x 1', price: '¥32' },
  { name: '酸菜鱼套餐', count: 'x 1', price: '¥32' },
  { name: '冰镇酸梅汤500ml[少冰]', count: 'x 20', price: '¥6.6' },
  { name: '餐盒费', count: 'x 1', price: '¥2.5' },
]
