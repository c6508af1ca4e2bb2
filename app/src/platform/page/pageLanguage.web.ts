/** Tells screen readers the language of the page. */
export const setPageLanguage = (tag: string) => {
  document.documentElement.lang = tag
}
