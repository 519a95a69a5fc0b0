const MOST = 6

/** The search history, oldest first, after a term was typed. Only a full history drops the term's repeats. */
export function withTerm(history: readonly string[], term: string) {
  const kept = history.length < MOST ? history : history.filter(earlier => earlier !== term)
  return [...kept, term].slice(-MOST)
}
