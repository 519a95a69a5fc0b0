// Journeys find a button by its name, as people do.
import type { Locator, Page } from '@playwright/test'
import type { App } from './test'

/** The app stands for its top page. */
type Within = App | Page | Locator
type Name = string | RegExp

const find = (within: Within, name: Name, exact: boolean) =>
  ('top' in within ? within.top : within).getByRole('button', { name, exact })

export const button = (within: Within, name: Name) => find(within, name, true)
export const tap = (within: Within, name: Name) => button(within, name).tap()

/** For a button that says more than these words, such as a row with a figure. */
export const buttonWith = (within: Within, words: Name) => find(within, words, false)
export const tapWith = (within: Within, words: Name) => buttonWith(within, words).tap()
