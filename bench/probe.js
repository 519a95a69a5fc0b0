// Runs in the measured page before anything else. A thing counts as shown once the frame that has it is drawn.

const topPage = () => document.querySelector('main:not([aria-hidden=true])')
const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve))

/** A message posted while a frame is being prepared arrives right after it has been drawn. */
const drawn = () =>
  new Promise(resolve => {
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = () => resolve(performance.now())
    port2.postMessage(0)
  })

async function whenShown(text) {
  const giveUpAt = performance.now() + 20_000
  do if ((await nextFrame()) > giveUpAt) throw new Error(`${text} was never shown`)
  while (!topPage()?.textContent.includes(text))
  return drawn()
}

window.probe = {
  /** The browser's own time for the first painting of an element whose text this is. */
  firstPaintOf(text) {
    const marker = new MutationObserver(() => {
      const found = document.evaluate(`//*[text()="${text}"]`, document).iterateNext()
      if (!found) return
      found.setAttribute('elementtiming', 'content')
      marker.disconnect()
    })
    marker.observe(document, { childList: true, subtree: true })
    return new Promise(resolve =>
      new PerformanceObserver(seen => resolve(seen.getEntries()[0].startTime)).observe({ type: 'element' }),
    )
  },

  /** For each text, the ms from the next tap until it is shown. */
  afterTap(texts) {
    const timing = tap => {
      this.tappedAt = tap.timeStamp
      return Promise.all(texts.map(async text => (await whenShown(text)) - tap.timeStamp))
    }
    this.times = new Promise(resolve =>
      addEventListener('click', tap => resolve(timing(tap)), { once: true, capture: true }),
    )
  },

  /** The ms from the last tap until a call's answer had arrived. */
  answerAfterTap(endpoint) {
    const answer = performance.getEntriesByType('resource').findLast(entry => entry.name.endsWith(endpoint))
    return answer.responseEnd - this.tappedAt
  },

  /** What has come over the network by a moment, but for pictures. */
  bytesBy: moment =>
    [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')]
      .filter(entry => entry.responseEnd <= moment && entry.initiatorType !== 'img')
      .reduce((sum, entry) => sum + entry.transferSize, 0),

  /** Scrolls the innermost list until a text is reached, and gives the length of every frame on the way. */
  async scrollTo(text, pxPerFrame) {
    const area = [...topPage().querySelectorAll('.scroll-area')].at(-1)
    const frames = []
    let last = await nextFrame()
    for (let still = 0; still < 90;) {
      const from = area.scrollTop
      area.scrollTop += pxPerFrame
      still = area.scrollTop > from ? 0 : still + 1
      const now = await nextFrame()
      frames.push(now - last)
      last = now
    }
    if (!area.textContent.includes(text)) throw new Error(`The list ended before ${text}`)
    return frames
  },
}
