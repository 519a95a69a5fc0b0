// The composer, as journeys meet it.
import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { categories } from '../../demo/life/categories'
import { posts } from '../../demo/life/posts'
import { button } from './buttons'
import { expect, type App } from './test'

export const description = (app: App) => app.top.getByPlaceholder('请输入具体描述(必填)')

/** The posts that have been published since the city started. */
export const newPosts = () => posts().filter(post => post.id > 1000)

export async function openComposer(app: App, category: string) {
  const { id, from } = categories.find(({ title }) => title === category)!
  await app.open(`/lifes/pages/posttie/index?from=${from}&cate_id=${id}`)
  await expect(app.top.getByRole('heading', { name: category })).toBeVisible()
}

export async function pickPlace(app: App, control: string, place: string) {
  await button(app, control).tap()
  await button(app, new RegExp(`^${place}`)).tap()
}

type Picked = { name: string; mimeType: string; buffer: Buffer }

export async function pickFiles(page: Page, control: string, files: string | Picked | Picked[]) {
  const picker = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: control }).tap()
  await (await picker).setFiles(files)
}

const png = await sharp({ create: { width: 8, height: 8, channels: 3, background: '#fb8' } })
  .png()
  .toBuffer()

/** The city refuses one that is called "fail". */
export const photo = (name: string) => ({ name: `${name}.png`, mimeType: 'image/png', buffer: png })

export const VIDEO = 'demo/life/videos/1.webm'
