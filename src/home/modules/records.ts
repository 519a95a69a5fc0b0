import type { MicropageModule } from '../micropage/micropage'

/** A slide, an icon or a tile: a picture that leads somewhere. */
export interface LinkedPicture {
  banner?: string
  title?: string
  advlink?: string
}

export interface PictureModule extends MicropageModule {
  content?: LinkedPicture[]
}
