import { ref } from 'vue'

/** Counts the loads that close the menus of a list's rows. One that comes by itself leaves them open under the finger. */
export function useRounds(load: () => Promise<unknown>) {
  const round = ref(0)
  async function reload() {
    await load()
    round.value++
  }
  return { round, reload }
}
