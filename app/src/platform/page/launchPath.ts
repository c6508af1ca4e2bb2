/** The path of the page's address when the app started; a phone has none. */
export const launchPath: string = ""
