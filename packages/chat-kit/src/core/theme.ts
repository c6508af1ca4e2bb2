/*
 * Defines the look shared by the core components: the shape of the theme, its default values, and
 * the hooks and provider that hand it out. Components read single values through useTheme, or
 * derive whole style sheets with createStyles, whose result they call as a hook while rendering.
 */
import { createTheming } from "@qel/theming"
import { Dimensions, type TextStyle, type ViewStyle } from "react-native"
import type { ChatUser } from "../records.ts"

export type CoreTheme = {
  colors: {
    /** A function can choose the colour by participant. */
    backgroundColorAvatar: string | ((participant: ChatUser) => string)
    /**
     * Laid over the last picture of a grid, under the count of hidden ones. It needs some
     * transparency to leave the picture visible; the default's alpha of 80 in hexadecimal is about
     * half.
     */
    backgroundColorSeeMore: string
    backgroundColorScrollToBottom: string
    backgroundColorScrollToBottomBorder: string
    backgroundColorScrollToBottomBadge: string
    borderColor: string
    /**
     * For the time over pictures, where the ground is dark; in a text bubble the time takes the
     * colour of the text.
     */
    dateColor: string
    linkColor: string
    limitColor: string
    primary: string
    rowBackgroundColor: string
    highlightedRowBackgroundColor: string
    pressedOpacity: number
  }
  /**
   * `maxMessageWidth` is an absolute width, not a share, as the cells of a picture grid are
   * calculated from it. `borderRadius` also serves as the inner padding of bubbles.
   */
  dimensions: { avatarSize: number; borderRadius: number; maxMessageWidth: number }
  margins: {
    min: number
    default: number
    vertical: number
    /** The space above a message that follows one of the same sender. */
    baseMessageMinSpacing: number
    baseMessageSpacing: number
  }
  texts: Record<
    | "avatar"
    | "userName"
    | "seeMoreMedia"
    | "date"
    | "messageText"
    | "limitText"
    | "dateMessage"
    | "scrollToBottomBadge",
    TextStyle
  >
  /** Applied last, over the components' own styles. */
  componentStyles: { avatar?: ViewStyle; pressableHover?: ViewStyle }
}

/**
 * The message width is worked out once, when the module loads: a window 400 wide gives 264, and
 * later changes of the window don't alter it.
 */
export const defaultTheme: CoreTheme = {
  colors: {
    backgroundColorAvatar: "#f0f0f0",
    backgroundColorSeeMore: "#00000080",
    backgroundColorScrollToBottom: "#eeeeeebf",
    backgroundColorScrollToBottomBorder: "#fff",
    backgroundColorScrollToBottomBadge: "#FF3300",
    borderColor: "#EAEFED",
    dateColor: "#fff",
    linkColor: "#0000EE",
    limitColor: "#FF3300",
    primary: "#33CC12",
    rowBackgroundColor: "#FFFFFF",
    highlightedRowBackgroundColor: "#EAEFED",
    pressedOpacity: 0.5,
  },
  dimensions: {
    avatarSize: 48,
    borderRadius: 16,
    maxMessageWidth: 0.66 * Dimensions.get("window").width,
  },
  margins: {
    min: 4,
    default: 8,
    vertical: 12,
    baseMessageMinSpacing: 4,
    baseMessageSpacing: 16,
  },
  texts: {
    avatar: { color: "#000", fontFamily: "Arial", fontSize: 14 },
    userName: { color: "#000", fontFamily: "Arial", fontSize: 11, lineHeight: 24 },
    seeMoreMedia: { color: "#FFF", fontFamily: "Arial", fontSize: 16 },
    date: { color: "#000", fontFamily: "Arial", fontSize: 11, textAlign: "right" },
    messageText: { fontFamily: "Arial", fontSize: 14, lineHeight: 20 },
    limitText: { color: "#FF3300", fontFamily: "Arial", fontSize: 12 },
    dateMessage: { color: "#000", textAlign: "center", fontFamily: "Arial", fontSize: 14 },
    scrollToBottomBadge: { color: "#fff", fontFamily: "Arial", fontSize: 11 },
  },
  componentStyles: {},
}

/**
 * All three come from one call and so belong to the same theme; the rooms' components import
 * theirs from a theme module of their own.
 */
export const [useTheme, ThemeProvider, createStyles] = createTheming(defaultTheme)
