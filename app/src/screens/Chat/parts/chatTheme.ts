/*
 * Translates the app's design tokens into the theme that the chat kit understands: colours, text
 * styles and the boxes of special messages. It is one constant record, so each render passes the
 * same object to the kit.
 */
import type { PartialChatTheme } from "@qel/chat-kit"

import { toInk } from "@/design/legible"
import { colorTokens, fontTokens } from "@/design/tokens"

const { accent, content, surface } = colorTokens
/**
 * The two row colours append an alpha value to `lilac.tertiary`: 00 is fully transparent, FF
 * opaque, so they differ in opacity alone. This needs the token to be a six-digit hex colour.
 */
const { lilac } = accent
/**
 * Computed once, so that the kit's `limitColor` and the text in `limitText` share one colour.
 */
const limitColor = toInk(content.danger)

/** The look of every chat. */
export const chatTheme: PartialChatTheme = {
  colors: {
    rowBackgroundColor: `${lilac.tertiary}00`,
    highlightedRowBackgroundColor: `${lilac.tertiary}FF`,
    backgroundColorAvatar: lilac.primary,
    backgroundColorIntro: surface.primary,
    limitColor,
    formIcon: content.primaryInverse,
  },
  dimensions: { borderRadius: 16 },
  texts: {
    formTitleOther: { ...fontTokens.h4, color: content.primaryInverse },
    formInfoOther: { ...fontTokens.bodySm, color: content.primaryInverse },
    avatar: { ...fontTokens.h2, top: 8 },
    userName: fontTokens.tag,
    seeMoreMedia: fontTokens.bodySm,
    date: fontTokens.bodySm,
    dateMessage: fontTokens.bodyXs,
    messageText: fontTokens.bodyMd,
    limitText: { ...fontTokens.tag, color: limitColor },
    introMessageText: { ...fontTokens.bodyMd, color: content.primary },
    replyAuthorName: fontTokens.tag,
    formTitleUser: fontTokens.h4,
    formInfoUser: fontTokens.bodySm,
    nuvoTitle: { ...fontTokens.h4, color: content.primaryInverse },
    nuvoMessage: { ...fontTokens.bodySm, color: content.primaryInverse },
    textTimeIndicator: fontTokens.bodySm,
    systemText: fontTokens.bodySm,
  },
  componentStyles: {
    contentMessage: { alignSelf: "stretch", padding: 8 },
    formMessage: {
      alignSelf: "stretch",
      paddingLeft: 16,
      backgroundColor: surface.primaryInverse,
    },
    nuvoMessage: { alignSelf: "stretch" },
  },
}
