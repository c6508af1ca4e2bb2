import { Share } from "react-native"

export type ShareAnswer = "shared" | "copied" | "dismissed"

/** Shares a text through the system's share sheet; resolves when the sheet closes. */
export const shareText = async (message: string): Promise<ShareAnswer> => {
  const { action } = await Share.share({ message })
  return action === Share.sharedAction ? "shared" : "dismissed"
}
