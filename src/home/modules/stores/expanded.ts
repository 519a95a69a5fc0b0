import { ref } from 'vue'

/** The one card of a module that shows all its offers. While there is one, any card's toggle only closes it. */
export function useExpandedCard() {
  const expanded = ref<number>()
  const showItem = (index: number) => (expanded.value = expanded.value === undefined ? index : undefined)
  return { expanded, showItem }
}
