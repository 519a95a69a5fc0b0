import { onScopeDispose } from 'vue'

/**
 * Newest only. Call the result when a question goes out; what that gives back says, once the answer is in,
 * whether it still counts: no newer question has gone out, and the page or component is still there.
 */
export function useNewest() {
  let newest = 0
  onScopeDispose(() => newest++)
  return () => {
    const question = ++newest
    return () => question === newest
  }
}
