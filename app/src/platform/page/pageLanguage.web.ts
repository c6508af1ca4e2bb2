/** Screen readers speak a page in its language. */
export const setPageLanguage = (tag: string) => {
  document.documentElement.lang = tag
}
