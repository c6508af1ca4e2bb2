/**
 * Does nothing in a browser, so callers needn't check the platform.
 */
export const playSelection = () => {}
