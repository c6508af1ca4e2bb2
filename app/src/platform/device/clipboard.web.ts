/** Answers whether the text is on the clipboard: a browser can refuse, and has none on plain HTTP. */
export const copyText = async (text: string) => {
  try {
    await navigator.clipboard.writeText(text)
    return true
  } catch {
    return false
  }
}
