/**
 * Returns whether the text was copied: a browser can refuse, and has no clipboard on plain HTTP.
 */
export const copyText = async (text: string) => {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return false
  }
}
