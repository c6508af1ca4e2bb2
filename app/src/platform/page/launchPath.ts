/** The path of the page's address at the start of the app. Phones have none. */
export const launchPath: string = ""
