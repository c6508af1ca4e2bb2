/** Phones have a back button of their own, and no address. */
export const pageHistory = undefined
