/** A page in the background draws nothing, and its requests still have to go out. */
const LIMIT = 1000

const { requestIdleCallback = setTimeout } = window as Partial<Window>

/**
 * Ends when the first screen stands and nobody presses on it: what it doesn't need for that runs
 * afterwards.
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
