/** In ms. A page in the background never paints, but its requests still have to be sent. */
const LIMIT = 1000

const { requestIdleCallback = setTimeout } = window as Partial<Window>

/**
 * Resolves after the first paint, when the browser is idle. Requests, analytics and `late` parts of
 * screens wait for it by themselves.
 */
export const firstDraw = new Promise<void>(done => {
  const observer = new PerformanceObserver(entries => {
    if (!entries.getEntriesByName("first-contentful-paint").length) return
    observer.disconnect()
    requestIdleCallback(() => done())
  })
  observer.observe({ type: "paint", buffered: true })
  setTimeout(done, LIMIT)
})
