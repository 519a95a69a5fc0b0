import { expect, test } from 'vitest'
import { startPositions, yearRange } from './months'

const today = new Date(2019, 4, 15)

test.each([
  [[2018, 2020], [2018, 2019, 2020], 2019],
  [['2020', '2019', '2018'], [2018, 2019, 2020], 2019],
  [[2016, 2017], [2016, 2017], 2017],
  [[2021, 2022], [2021, 2022], 2021],
  [[], [2019], 2019],
  [undefined, [2019], 2019],
  [['', 'x', 2018], [2018], 2018],
])('the years %o give the wheel %o, which starts on May %i', (named, offered, start) => {
  const years = yearRange(named, today)
  const [year, month] = startPositions(years, today)
  expect([years, years[year!], month]).toEqual([offered, start, 4])
})
