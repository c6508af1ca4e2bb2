import { Linking } from "react-native"
import type { CoreChatContext } from "./context.tsx"

export interface TextPiece {
  text: string
  isLink: boolean
}

/** Cuts a text at its web addresses; nothing else is a link. */
export const splitLinks = (text: string): TextPiece[] =>
  text
    .split(/(https?:\/\/\S+)/)
    .map((piece, index) => ({ text: piece, isLink: index % 2 === 1 }))
    .filter(piece => piece.text !== "")

/** Leaves the link to the host, then to the phone; what neither can open is copied. */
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
    // Copied, as what can't be opened.
  }
  await copyText?.(address)
}
