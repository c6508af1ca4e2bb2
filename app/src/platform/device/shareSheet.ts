import { Share } from "react-native"

export type ShareAnswer = "shared" | "copied" | "dismissed"

/** Hands a text to the system's share sheet; the promise ends when the sheet closes. */
export const shareText = async (message: string): Promise<ShareAnswer> => {
  const { action } = await Share.share({ message })
  return action === Share.sharedAction ? "shared" : "dismissed"
}
