// The city's memory. It lasts while the server runs; tests start it afresh.

const memory = new Map<unknown, unknown>()

/** Declares a piece of state. The function that comes back gives the current value, made on first use. */
export function state<T>(initial: () => T): () => T {
  return () => {
    if (!memory.has(initial)) memory.set(initial, initial())
    return memory.get(initial) as T
  }
}

export const resetCity = () => memory.clear()

/** The city's time in Unix seconds. */
export const now = () => Math.floor(Date.now() / 1000)

export const daysAgo = (days: number) => now() - Math.round(days * 86_400)
