// What a product's card shows, by the module that it stands in, the layout and its own kind.
import { count, isOn, same, text } from '@/service/loose'
import type { MallProduct, ShoppingModule } from './records'

export type Layout = 'small' | 'middle' | 'big'

const PLAIN = 0
const SALE = 1
const BARGAIN = 2
const GROUP = 3
const PILLS: Record<number, string> = { [SALE]: '抢购', [BARGAIN]: '砍价', [GROUP]: '拼团' }
const BADGES: Record<string, string> = {
  color1: 'var(--brand)',
  color2: 'var(--green)',
  color3: 'var(--blue)',
}

interface Rules {
  /** The one kind that the module sells. Without it, each product follows its own. */
  kind?: number
  /** Where a plain product has its price. */
  plain?: 'price' | 'max_price'
  rewardIn: Layout[]
  buttons: Partial<Record<Layout, string>>
}

const ALL: Layout[] = ['small', 'middle', 'big']
const always = (button: string) => ({ small: button, middle: button, big: button })

const MODULES: Record<string, Rules> = {
  qiang: { kind: SALE, rewardIn: ['middle'], buttons: { ...always('马上抢'), big: '立即购买' } },
  pintuan: { kind: GROUP, rewardIn: ['small', 'big'], buttons: { big: '去开团' } },
  cut: { kind: BARGAIN, rewardIn: ['small', 'middle'], buttons: always('马上砍') },
  tuijian: { plain: 'price', rewardIn: ALL, buttons: always('查看详情') },
  product: { plain: 'max_price', rewardIn: ALL, buttons: { small: '立即购买', middle: '购买' } },
}

/** The list names its layouts by their columns. An unknown name is no layout. */
export function layoutOf(module: ShoppingModule): Layout | undefined {
  if (module.module !== 'product') return ALL.find(layout => layout === module.default)
  return module.default === 'one' ? 'small' : module.default === 'two' ? 'middle' : undefined
}

export function lookOf(product: MallProduct, module: ShoppingModule, layout: Layout) {
  const rules = MODULES[module.module]!
  const own = count(product.huodong_type)
  const kind = rules.kind ?? own
  const isPlain = kind === PLAIN || (module.module === 'tuijian' && !PILLS[kind])
  const promoted = kind === BARGAIN ? '?' : product.huodong_price
  return {
    name: text(product.title) + (layout === 'middle' && module.module !== 'product' ? '…' : ''),
    badge: isOn(product.is_new) && module.new?.style === 'show' ? BADGES[text(module.new.color)] : undefined,
    pill: own === kind ? PILLS[kind] : undefined,
    price: text(isPlain ? product[rules.plain!] : promoted),
    former: isPlain ? undefined : text(product.max_price),
    reward: rules.rewardIn.includes(layout) && count(product.commission) > 0 ? product.commission : undefined,
    hasMembers: rules.kind === GROUP,
    button: module.button === 'show' ? rules.buttons[layout] : undefined,
    /** A module of mixed kinds hands on only the four that the host knows. */
    opens: rules.kind !== undefined || ['0', '1', '2', '3'].some(code => same(code, product.huodong_type)),
  }
}
