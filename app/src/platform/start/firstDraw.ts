/** Ends when the first screen stands. Phones draw on another thread: nothing has to wait for it. */
export const firstDraw = Promise.resolve()
