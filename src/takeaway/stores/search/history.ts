// The user's earlier searches, oldest first. They are stored joined by ",", so a term with one comes back as two.
import { shallowRef } from 'vue'
import { readText, remove, write } from '@/kit/storage'

const KEY = 'search_history'

const stored = () => (readText(KEY) ? readText(KEY).split(',') : [])

export function useSearchHistory() {
  const terms = shallowRef(stored())
  return {
    terms,
    /** A term searched again keeps its place. */
    record(term: string) {
      write(KEY, [...new Set([...terms.value, term])].join(','))
      terms.value = stored()
    },
    forget() {
      remove(KEY)
      terms.value = []
    },
  }
}
