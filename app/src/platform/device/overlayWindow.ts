/**
 * Notes that a window has opened over the page, and returns a function for its end. Phones see by
 * themselves to what a browser has to be told.
 */
export const enterWindow = (_close: () => void) => () => {}
export const rememberFocus = () => () => {}
