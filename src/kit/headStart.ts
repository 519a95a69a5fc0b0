// Work that a script in the page's head begins while the app's code is still on its way, and that the app takes over.

type Begun = Record<string, { question: string; work: Promise<unknown> } | undefined>

// On the window, because that script and the app are bundled apart.
const begun = ((globalThis as { headStart?: Begun }).headStart ??= {})

export function keepForApp<Result>(job: string, question: string, work: Promise<Result>) {
  work.catch(() => {}) // Whoever takes it over deals with a failure.
  begun[job] = { question, work }
  return work
}

/** The work already begun for this very question. Only the first to ask for a job can have it. */
export function takeOver<Result>(job: string, question: string) {
  const found = begun[job]
  delete begun[job]
  return found?.question === question ? (found.work as Promise<Result>) : undefined
}
