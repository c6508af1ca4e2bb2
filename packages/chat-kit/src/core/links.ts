import { Linking } from "react-native"
import type { CoreChatContext } from "./context.tsx"

export interface TextPiece {
  text: string
  isLink: boolean
}

/** Splits a text at its web addresses, the only links. */
export const splitLinks = (text: string): TextPiece[] =>
  text
    .split(/(https?:\/\/\S+)/)
    .map((piece, index) => ({ text: piece, isLink: index % 2 === 1 }))
    .filter(piece => piece.text !== "")

/** Opens a link by the host, or else by the phone. If neither can, it is copied. */
export const openLinkAddress = async (
  address: string,
  { openLink, copyText }: Pick<CoreChatContext, "openLink" | "copyText">,
) => {
  try {
    if ((await openLink?.(address)) === true) return
    if (await Linking.canOpenURL(address)) {
      await Linking.openURL(address)
      return
    }
  } catch {
    // Copied below, like links that can't be opened.
  }
  await copyText?.(address)
}
