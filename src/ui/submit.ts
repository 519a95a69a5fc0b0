import { computed, ref } from 'vue'

/**
 * Guards an action that sends something: while it runs, further taps do nothing. An action that moves on after a
 * delay awaits that delay too, so the guard holds until the page has gone.
 */
export function useSubmit<Values extends unknown[]>(action: (...values: Values) => Promise<unknown>) {
  const busy = ref(false)

  async function submit(...values: Values) {
    if (busy.value) return
    busy.value = true
    try {
      await action(...values)
    } finally {
      busy.value = false
    }
  }

  return { submit, busy: computed(() => busy.value) }
}
