/**
 * Closes a sheet, then continues. A screen that opens earlier would lose the focus when the sheet
 * closes.
 */
export const leaveSheet = (close: (() => void) | undefined, goOn: () => void) => {
  close?.()
  setTimeout(goOn)
}
