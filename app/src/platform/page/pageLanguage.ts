/** Only pages need it: phones use the system's language. */
export const setPageLanguage = (_tag: string) => {}
