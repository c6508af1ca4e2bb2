/**
 * Loads the page again; the promise resolves without waiting for that.
 */
export const reloadApp = async () => window.location.reload()
