// The bottom bar as the server describes it. Colours are hex digits without "#".

export interface FooterItem {
  module: string
  title?: string
  icon_checked?: string
  icon_nochecked?: string
}

export interface Footer {
  content?: FooterItem[]
  color_checked?: string
  color_nochecked?: string
  /** The life footer's publish button and active caption. */
  color_fabu?: string
}
