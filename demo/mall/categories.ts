// The categories that the mall's stores and goods share.

export const mallCategories = ['鲜花礼品', '家居日用', '休闲服务'].map((title, index) => ({
  cate_id: String(index + 1),
  title,
}))

export const mallCategoryIds = mallCategories.map(({ cate_id }) => cate_id)
