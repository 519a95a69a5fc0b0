import { computed, shallowReactive } from 'vue'

/**
 * Guards an action that sends something: while it runs, further taps do nothing. An action that moves on after a
 * delay awaits that delay too, so the guard holds until the page has gone.
 * In a list, `rowOf` says which row a tap is about: the other rows stay free.
 */
export function useSubmit<Values extends unknown[]>(
  action: (...values: Values) => Promise<unknown>,
  rowOf?: (...values: Values) => unknown,
) {
  const busy = shallowReactive(new Set<unknown>())

  async function submit(...values: Values) {
    const row = rowOf?.(...values)
    if (busy.has(row)) return
    busy.add(row)
    try {
      await action(...values)
    } finally {
      busy.delete(row)
    }
  }

  return { submit, busy: computed(() => busy.size > 0) }
}
