/**
 * Read once as the module loads, so later navigation doesn't change it.
 */
export const launchPath = window.location.pathname
