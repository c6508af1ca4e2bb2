/** Only browsers have a history of pages. */
export const pageHistory = undefined
