/** A page in the background draws nothing, and its requests still have to go out. */
const LIMIT = 1000

/** Ends when the first screen stands: what it doesn't need for that runs afterwards. */
export const firstDraw = new Promise<void>(done => {
  const observer = new PerformanceObserver(entries => {
    if (!entries.getEntriesByName("first-contentful-paint").length) return
    observer.disconnect()
    done()
  })
  observer.observe({ type: "paint", buffered: true })
  setTimeout(done, LIMIT)
})
