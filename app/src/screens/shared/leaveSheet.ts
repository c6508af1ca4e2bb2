/** Goes on once a sheet is gone: a screen that opens below it would lose the focus to it again. */
export const leaveSheet = (close: (() => void) | undefined, goOn: () => void) => {
  close?.()
  setTimeout(goOn)
}
