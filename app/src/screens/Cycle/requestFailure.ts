/** How a screen of the cycle tells that something couldn't be saved: what was entered stays. */
export const getRequestFailure = () => ({
  title: "ERROR_MODAL.TITLE",
  description: "ERROR_MODAL.MSG",
  cta: "ERROR_MODAL.BACK",
})
