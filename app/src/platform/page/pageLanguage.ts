/** Phones read texts aloud in the system's language. */
export const setPageLanguage = (_tag: string) => {}
