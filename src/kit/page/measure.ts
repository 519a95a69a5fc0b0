// Measuring what is drawn. For a size that may change, VueUse's `useElementSize` keeps watching.

/** An element's box in px, its `top` counted from the top of a scroll area's content however far that is scrolled. */
export function measure(element: Element, area = element.closest('.scroll-area')) {
  const { top, width, height } = element.getBoundingClientRect()
  const origin = area ? area.getBoundingClientRect().top - area.scrollTop : 0
  return { top: top - origin, width, height }
}
