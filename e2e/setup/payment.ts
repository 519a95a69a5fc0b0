// The payment apps, as journeys meet them.
import type { Page } from '@playwright/test'
import { trades } from '../../demo/trades'

/** Picks the outcome in the host's stand-in. */
export const inPaymentApp = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name }).tap()

/** The cents that payment apps have taken, a figure for each payment. */
export const charged = () => [...trades().values()].filter(trade => trade.paid).map(trade => trade.amount)
