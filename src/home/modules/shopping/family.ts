// The mall's products: sales, recommendations and the list.
import type { Family } from '../../micropage/family'

export default {} satisfies Family
