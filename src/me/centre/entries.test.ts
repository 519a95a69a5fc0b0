import { expect, test } from 'vitest'
import { targetOf } from './entries'

test.each([
  [{ type: 'peicard' }, { have_peicard: '1' }, { page: '/pages/hbtaocan/distributionvip' }],
  [{ type: 'peicard' }, { have_peicard: '0' }, { page: '/pages/hbtaocan/payvipcard' }],
  [{ type: 'peicard' }, undefined, { page: '/pages/hbtaocan/payvipcard' }],
  [{ type: 'addr', link: 'https://example.com' }, undefined, { page: '/pages/mineaddress/useraddress' }],
  [{ type: 'kefu', link: 'https://example.com' }, undefined, { phone: '' }],
  [{ type: 'constructor', link: 'https://example.com' }, undefined, { link: 'https://example.com' }],
  [{}, undefined, {}],
])('%o for %o leads to %o', (entry, member, target) => {
  expect(targetOf(entry, member)).toEqual(target)
})
