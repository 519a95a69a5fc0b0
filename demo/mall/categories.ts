// The categories that the mall's stores and goods share.

export const mallCategories = ['鲜花礼品', '家居日用', '休闲服务'].map((title, index) => ({
  cate_id: String(index + 1),
  title,
}))

/** A filter that is empty or 0 lets everything pass. */
export const passes = (wanted: string, value: string) => !Number(wanted) || wanted === value
