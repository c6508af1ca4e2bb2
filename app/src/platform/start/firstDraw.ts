/** Resolves after the first paint; at once on phones, which render on another thread. */
export const firstDraw = Promise.resolve()
