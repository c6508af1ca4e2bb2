/** Asks before the page is closed; only browsers need it. Returns a function that stops it. */
export const askBeforeLeaving = () => () => {}
