// Runs in the browser before the app. `census()` names every timer, observer and listener on the window or the
// document that is alive: the things that do not end with their element.
{
  const alive = new Map()
  window.census = () => [...alive.values()].sort()

  /** Has `note` told of each call of a method, with its object and values. */
  function overhear(owner, name, note) {
    const method = owner[name]
    owner[name] = function (...values) {
      const result = method.apply(this, values)
      note(this, values, result)
      return result
    }
  }

  const { setTimeout } = window
  window.setTimeout = (run, ms = 0, ...values) => {
    const id = setTimeout(() => {
      alive.delete(id)
      run(...values)
    }, ms)
    alive.set(id, `timer of ${ms} ms`)
    return id
  }
  overhear(window, 'setInterval', (_, [, ms], id) => alive.set(id, `interval of ${ms} ms`))
  overhear(window, 'clearTimeout', (_, [id]) => alive.delete(id))
  overhear(window, 'clearInterval', (_, [id]) => alive.delete(id))

  for (const { name, prototype } of [IntersectionObserver, ResizeObserver, MutationObserver]) {
    overhear(prototype, 'observe', observer => alive.set(observer, name))
    overhear(prototype, 'disconnect', observer => alive.delete(observer))
  }

  const numbers = new WeakMap()
  let listeners = 0
  for (const [place, target] of Object.entries({ window, document })) {
    const keyOf = ([type, listener, options]) => {
      if (!numbers.has(listener)) numbers.set(listener, ++listeners)
      return [place, type, numbers.get(listener), options === true || Boolean(options?.capture)].join()
    }
    overhear(target, 'removeEventListener', (_, values) => values[1] && alive.delete(keyOf(values)))
    overhear(target, 'addEventListener', (_, values) => {
      const [type, listener] = values
      // The test runner's own listeners are added from code that has no address.
      const isOfApp = new Error().stack.includes('/assets/')
      if (listener && isOfApp) alive.set(keyOf(values), `${type} listener on the ${place}`)
    })
  }
}
