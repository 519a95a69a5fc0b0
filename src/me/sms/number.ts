/** The number in a text that a link may have brought. Words beside it could pass for the app's own. */
export const numberIn = (text = '') => text.replace(/[^\d*]/g, '')
