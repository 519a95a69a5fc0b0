// Posts and news, recommended and listed.
import type { Family } from '../../micropage/family'

export default {} satisfies Family
