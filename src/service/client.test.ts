import { beforeEach, describe, expect, test, vi } from 'vitest'
import { HostError, plugins } from '@/host/bridge'
import { myAmapFun } from '@/kit/maps/client'
import { navigateTo } from '@/kit/navigation/stack'
import { currentLoading, currentToast } from '@/kit/notices/toast'
import { settings } from '@/kit/settings'
import { http, LostAnswer, NoAnswer, SessionChanged } from './client'
import { __CFG } from './config'
import { claimPosition, forgetPosition, getLocation, setUxLocation } from './position'
import { endSession, startSession } from './session'

vi.mock('@/kit/navigation/stack')

let requests: { address: string; form: URLSearchParams }[]
const getCurrentPosition = vi.fn<Geolocation['getCurrentPosition']>()

/** The server answers with this body, or with this record as JSON. */
function serve(answer: (form: URLSearchParams) => unknown) {
  vi.stubGlobal('fetch', async (address: string, { body }: { body: string }) => {
    const form = new URLSearchParams(body)
    requests.push({ address, form })
    const result = await answer(form)
    return { text: async () => (typeof result === 'string' ? result : JSON.stringify(result)) }
  })
}

/** Lets the time pass that a call needs, and gives its answer or its error. */
async function outcome(call: Promise<unknown>, ms = 1500) {
  const ended = call.catch(error => error)
  await vi.advanceTimersByTimeAsync(ms)
  return ended
}

const tap = () => dispatchEvent(new Event('click'))
const ask = (record?: object) => http('client/index/index', record)
const phoneIsAt = (longitude: number, latitude: number) =>
  getCurrentPosition.mockImplementation(found =>
    found({ coords: { longitude, latitude } } as GeolocationPosition),
  )

beforeEach(() => {
  vi.useFakeTimers()
  vi.resetAllMocks()
  requests = []
  localStorage.clear()
  Object.assign(__CFG, { lng: '', lat: '', address: '', UxLocation: { lng: '', lat: '', address: '' } })
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition } })
  vi.spyOn(myAmapFun, 'getRegeo').mockResolvedValue({ name: '青澜广场', pois: [] })
  vi.spyOn(plugins, 'appLnglat')
  tap()
})

test('the envelope has its six fields in order, and the whole answer comes back', async () => {
  localStorage.setItem('cuntoken', 'T1')
  serve(() => ({ error: 0, message: 'ok', data: [1], gold: 5 }))
  expect(await ask({ word: '面&汤' })).toEqual({ error: '0', message: 'ok', data: [1], gold: 5 })
  expect(requests[0]!.address).toMatch(/\/api\.php\?API=client\/index\/index$/)
  expect([...requests[0]!.form]).toEqual([
    ['TOKEN', 'T1'],
    ['API', 'client/index/index'],
    ['data', '{"word":"面&汤"}'],
    ['LAT', ''],
    ['LNG', ''],
    ['CLIENT_OS', 'UNIAPP'],
  ])
})

test.each([undefined, '<h1>502</h1>', 'null', '[]', '{}', ''])(
  'with %j in place of an answer the call says so, closes the notice and throws',
  async body => {
    serve(() => body ?? Promise.reject(new TypeError('offline')))
    await expect(ask()).rejects.toThrow(LostAnswer)
    expect([currentToast.value?.text, currentLoading.value]).toEqual(['网络请求错误', undefined])
  },
)

test('an answer may begin with a line break and byte order marks', async () => {
  serve(() => '\r\n\ufeff\ufeff{"error":"0"}')
  expect(await ask()).toMatchObject({ error: '0' })
})

test('a stranger’s pile of marks is cut, and no emoji is harmed', async () => {
  const emoji = '👩🏽‍❤️‍💋‍👨🏽🏴󠁧󠁢󠁥󠁮󠁧󠁿'
  serve(() => `{"error":"0","data":["a${'\\u0301\u{E0080}'.repeat(5000)}b","${emoji}"]}`)
  expect(await ask()).toMatchObject({ data: [`a${'\u0301\u{E0080}'.repeat(3)}b`, emoji] })
})

test.each([
  [403, '<h1>Are you a robot?</h1>', 2],
  [0, '', 2],
  [401, '{"error":"Unauthorized"}', 2],
  [403, '{"error":"7"}', 1],
  [502, '<h1>Bad gateway</h1>', 1],
])('what spends and is answered %i %j goes out %i times', async (status, body, times) => {
  const fetch = vi.fn(async () => ({ status, text: async () => body }))
  vi.stubGlobal('fetch', fetch)
  await http('client/payment/order', {}, { spends: true }).catch(() => {})
  expect(fetch).toHaveBeenCalledTimes(times)
})

test('the notice stands until the last call has ended', async () => {
  serve(form => new Promise(resolve => setTimeout(resolve, Number(form.get('data')), { error: 0 })))
  const both = Promise.all([http('client/index/index', Object(100)), http('client/index/index', Object(200))])
  await vi.advanceTimersByTimeAsync(150)
  expect(currentLoading.value).toBe('加载中...')
  await vi.advanceTimersByTimeAsync(50)
  await both
  expect(currentLoading.value).toBeUndefined()
})

describe('an ended session', () => {
  const untilSignedIn = (form: URLSearchParams) => ({
    error: form.get('TOKEN') ? '0' : 101,
    message: '请先登录',
  })

  test('two calls share one sign-in, and a late "101" only repeats', async () => {
    const signIn = vi.spyOn(plugins, 'AppLogin').mockResolvedValue('T2')
    serve(async form => {
      if (requests.length === 3) await new Promise(resolve => setTimeout(resolve, 2000))
      return untilSignedIn(form)
    })
    const answers = await outcome(Promise.all([ask(), ask(), ask()]), 2000)
    expect(answers).toMatchObject([{ error: '0' }, { error: '0' }, { error: '0' }])
    expect(signIn).toHaveBeenCalledOnce()
  })

  test('a declined sign-in ends the call with the host’s text, and only a tap opens another', async () => {
    const signIn = vi.spyOn(plugins, 'AppLogin').mockRejectedValue(new HostError('已取消'))
    serve(untilSignedIn)
    expect(await outcome(ask())).toBeInstanceOf(NoAnswer)
    expect(currentToast.value?.text).toBe('已取消')
    expect(await outcome(ask())).toBeInstanceOf(NoAnswer)
    expect(signIn).toHaveBeenCalledOnce()
    tap()
    await outcome(ask())
    expect(signIn).toHaveBeenCalledTimes(2)
  })

  test('whoever declines goes on as a guest', async () => {
    startSession('dead')
    vi.spyOn(plugins, 'AppLogin').mockRejectedValue(new HostError('已取消'))
    serve(form => ({ error: form.get('TOKEN') === 'dead' ? 101 : 0 }))
    expect(await outcome(ask())).toMatchObject({ error: '0' })
    expect(localStorage.cuntoken).toBeUndefined()
  })

  test('what a page asks while the sign-in is open waits for it, and is not loaded for a guest', async () => {
    startSession('dead')
    let signIn!: (token: string) => void
    vi.spyOn(plugins, 'AppLogin').mockReturnValue(new Promise(resolve => (signIn = resolve)))
    serve(form => ({ error: form.get('TOKEN') === 'dead' ? 101 : 0, data: form.get('TOKEN') }))
    const first = ask()
    await vi.advanceTimersByTimeAsync(1500)
    const second = ask()
    signIn('T2')
    expect(await Promise.all([first, second])).toMatchObject([{ data: 'T2' }, { data: 'T2' }])
  })

  test('a screen that closes without an answer counts as declined, and a late token still as a sign-in', async () => {
    vi.stubGlobal('plugintest', {})
    let answerLate!: (token: string) => void
    vi.spyOn(plugins, 'AppLogin').mockReturnValue(new Promise(resolve => (answerLate = resolve)))
    serve(untilSignedIn)
    const call = ask()
    call.catch(() => {})
    await vi.advanceTimersByTimeAsync(60_000)
    document.dispatchEvent(new Event('visibilitychange'))
    expect(await outcome(call, 3000)).toBeInstanceOf(NoAnswer)
    answerLate('T2')
    expect(await outcome(ask(), 0)).toMatchObject({ error: '0' })
  })

  test('what spends is not repeated with the new token', async () => {
    startSession('hers')
    vi.spyOn(plugins, 'AppLogin').mockResolvedValue('his')
    serve(form => ({ error: form.get('TOKEN') === 'his' ? 0 : 101 }))
    expect(await outcome(http('client/payment/order', {}, { spends: true }))).toBeInstanceOf(SessionChanged)
    expect(requests).toHaveLength(1)
  })
})

test.each(['101', '110'])('a late %s is not repeated in the next member’s name', async error => {
  startSession('T1')
  phoneIsAt(120.1, 30.2)
  serve(() => new Promise(resolve => setTimeout(resolve, 1000, { error })))
  const hers = outcome(ask(), 2000)
  endSession()
  startSession('T2')
  expect(await hers).toBeInstanceOf(NoAnswer)
  expect(requests.map(({ form }) => form.get('TOKEN'))).toEqual(['T1'])
})

test.each(['101', '110'])('%s is repeated once and no more', async error => {
  vi.spyOn(plugins, 'AppLogin').mockResolvedValue('T2')
  phoneIsAt(120.1, 30.2)
  serve(() => ({ error, message: '不行' }))
  expect(await outcome(ask(), error === '101' ? 1500 : 0)).toBeInstanceOf(NoAnswer)
  expect([requests.length, currentToast.value?.text]).toEqual([2, '不行'])
})

test('a sign-in whose token is refused goes on as a guest, then without one, and says so if that fails', async () => {
  settings.fallbackToken = 'guest'
  startSession('ended')
  serve(form => ({ error: form.get('TOKEN') ? 101 : 0 }))
  expect(await http('client/passport/login', {}, { signsIn: true })).toMatchObject({ error: '0' })
  expect(requests.map(({ form }) => form.get('TOKEN'))).toEqual(['ended', 'guest', ''])
  serve(() => ({ error: 101, message: '请先登录' }))
  await expect(http('client/passport/login', {}, { signsIn: true })).rejects.toThrow(NoAnswer)
  expect(currentToast.value?.text).toBe('请先登录')
  settings.fallbackToken = ''
})

describe('the position', () => {
  test('"110" finds it once for all calls, names it and tells the host', async () => {
    phoneIsAt(120.1, 30.2)
    serve(form => ({ error: form.get('LAT') === '30.2' ? '0' : '110' }))
    expect(await outcome(Promise.all([ask(), ask()]))).toMatchObject([{ error: '0' }, { error: '0' }])
    expect(getCurrentPosition).toHaveBeenCalledOnce()
    expect(plugins.appLnglat).toHaveBeenCalledExactlyOnceWith({ lat: 30.2, lng: 120.1 })
    expect(__CFG.UxLocation.address).toBe('青澜广场')
  })

  test('a call that was under way when the phone answered is repeated with the position', async () => {
    getCurrentPosition.mockImplementation((_, refused) => refused!({ code: 2 } as GeolocationPositionError))
    serve(form => {
      if (requests.length === 2) setUxLocation({ lng: '120.1', lat: '30.2' })
      return { error: form.get('LAT') ? '0' : '110' }
    })
    expect(await outcome(ask())).toMatchObject({ error: '0' })
    expect(requests).toHaveLength(3)
  })

  test('a refused position says so, and the lookup ends all the same', async () => {
    getCurrentPosition.mockImplementation((_, refused) => refused!({ code: 1 } as GeolocationPositionError))
    await getLocation()
    expect([currentToast.value?.text, currentLoading.value]).toEqual(['定位失败', undefined])
  })

  test('a silent phone keeps only the first waiting, for 5 s; a late answer counts unless a place is chosen', async () => {
    const answer = (latitude: number) => {
      getCurrentPosition.mock.lastCall![0]({ coords: { longitude: 120.1, latitude } } as GeolocationPosition)
      return vi.advanceTimersByTimeAsync(0)
    }
    await outcome(getLocation(), 5000)
    expect([currentToast.value?.text, currentLoading.value, __CFG.lat]).toEqual(['定位失败', undefined, ''])
    await getLocation()
    claimPosition()
    setUxLocation({ lng: '121', lat: '31', address: '新' })
    await answer(30.1)
    expect(__CFG.lat).toBe('31')

    forgetPosition()
    await outcome(getLocation(), 5000)
    await answer(30.2)
    expect([__CFG.lat, __CFG.UxLocation.address]).toEqual([30.2, '青澜广场'])
  })

  test('a failed geocode opens the place page and closes the notice', async () => {
    phoneIsAt(120.1, 30.2)
    vi.mocked(myAmapFun.getRegeo).mockRejectedValue(new Error('down'))
    await outcome(getLocation())
    expect(navigateTo).toHaveBeenCalledWith('/pages/addr/selectReceive')
    expect([currentLoading.value, __CFG.lat]).toEqual([undefined, 30.2])
  })

  test('a late geocode leaves a place that was picked meanwhile alone', async () => {
    phoneIsAt(120.1, 30.2)
    vi.mocked(myAmapFun.getRegeo).mockReturnValue(new Promise(done => setTimeout(done, 500, { name: '旧' })))
    await getLocation()
    claimPosition()
    setUxLocation({ lng: '121', lat: '31', address: '新' })
    await vi.advanceTimersByTimeAsync(500)
    expect(__CFG.UxLocation.address).toBe('新')
    expect(plugins.appLnglat).toHaveBeenCalledExactlyOnceWith({ lat: '31', lng: '121' })
  })
})
