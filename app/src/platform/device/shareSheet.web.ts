import type { ShareAnswer } from "./shareSheet"

const isClosed = (error: unknown) => error instanceof DOMException && error.name === "AbortError"

/** Browsers on computers often have no share sheet. */
export const shareText = async (text: string): Promise<ShareAnswer> => {
  if (!("share" in navigator)) return "dismissed"
  try {
    await navigator.share({ text })
    return "shared"
  } catch (error) {
    if (isClosed(error)) return "dismissed"
    throw error
  }
}
