interface FatalAlert {
  title: string
  message: string
  button: string
}

/** A page can't close itself: it reloads. */
export const showFatalAlert = ({ title, message }: FatalAlert) => {
  window.alert(`${title}\n\n${message}`)
  window.location.reload()
}
