import { copyText } from "./clipboard"
import type { ShareAnswer } from "./shareSheet"

const isClosed = (error: unknown) => error instanceof DOMException && error.name === "AbortError"

/** Browsers on computers often have no share sheet: the text then goes to the clipboard. */
export const shareText = async (text: string): Promise<ShareAnswer> => {
  if (!("share" in navigator)) return (await copyText(text)) ? "copied" : "dismissed"
  try {
    await navigator.share({ text })
    return "shared"
  } catch (error) {
    if (isClosed(error)) return "dismissed"
    throw error
  }
}
