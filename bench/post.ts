// A post's own page: opened cold by a shared link, and by a tap in the feed.
import { findPost } from '../demo/life/posts'
import type { Phone } from './phone'

const POST = 1

export const openCold = (address: string, text: string) => async (phone: Phone) => {
  const firstContent = await phone.open(address, text)
  return {
    'KB before first content': (await phone.probe<number>('bytesBy', firstContent)) / 1000,
    'first content, ms (goal: 1.3 times the home page)': firstContent,
  }
}

export const openSharedPost = (site: string) =>
  openCold(`${site}#/lifes/pages/postdetails/postdetails?life_id=${POST}`, findPost(POST).content)
