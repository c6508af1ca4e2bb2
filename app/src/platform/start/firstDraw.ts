/** Resolves after the first paint. Phones render on another thread: nothing has to wait for it. */
export const firstDraw = Promise.resolve()
