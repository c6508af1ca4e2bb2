/**
 * What app code hears about the app, on phones and in browsers.
 */
export type AppActivity = "active" | "background" | "inactive"
