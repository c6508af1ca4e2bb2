/** A guide is one text: underscores, three or more, turn the page. */
export const splitPages = (text?: string | null) =>
  text ? text.split(/_{3,}/).map(page => page.trim()) : []

const TITLE = /^\s*# (.*)(?:\n|$)/

/** The heading that a page begins with; the reader's header shows it. */
export const getPageTitle = (page = "") => page.match(TITLE)?.[1].trim()

export const removePageTitle = (page: string) => page.replace(TITLE, "")
