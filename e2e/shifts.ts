/** For a page's scripts: adds up how far what can be seen has moved by itself. */
export const WATCH_SHIFTS = `
  globalThis.shift = 0
  new PerformanceObserver(list => {
    for (const { value, hadRecentInput } of list.getEntries())
      if (!hadRecentInput) globalThis.shift += value
  }).observe({ type: "layout-shift", buffered: true })`

export const SHIFT = "globalThis.shift"
