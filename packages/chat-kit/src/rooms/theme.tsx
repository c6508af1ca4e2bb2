/*
 * Lays the rooms' colours and text styles over the core's defaults and builds the theme hook, the
 * provider and the style factory from the result. The provider merges a host's partial theme over
 * these defaults and gives one merged object to both the rooms' and the core's providers, so that
 * messages of either kind look alike.
 */
import { createTheming } from "@qel/theming"
import { type PropsWithChildren, useMemo } from "react"
import type { TextStyle, ViewStyle } from "react-native"
import {
  type CoreTheme,
  ThemeProvider as CoreThemeProvider,
  defaultTheme as coreDefaultTheme,
} from "../core/theme.ts"
import { type DeepPartial, deepMerge } from "./deepMerge.ts"

/**
 * An intersection, so colors and texts need the core's fields as well as the ones named here.
 */
export type ChatTheme = {
  [Group in keyof CoreTheme]: CoreTheme[Group]
} & {
  colors: Record<
    | "backgroundColorIntro"
    | "backgroundColorNuvo"
    | "backgroundColorFormMessage"
    | "replyHighlightBorder"
    | "iconReverse"
    | "contentBorderColor"
    | "disabled"
    | "error"
    | "systemSeparator"
    | "formIcon",
    string
  >
  /**
   * The form styles come in pairs, chosen by whether the message is the user's own.
   */
  texts: Record<
    | "introMessageText"
    | "replyAuthorName"
    | "formTitleOther"
    | "formTitleUser"
    | "formInfoOther"
    | "formInfoUser"
    | "nuvoTitle"
    | "nuvoMessage"
    | "textTimeIndicator"
    | "systemText",
    TextStyle
  >
  /**
   * Each may be missing: spreading undefined into a style adds nothing.
   */
  componentStyles: { contentMessage?: ViewStyle; formMessage?: ViewStyle; nuvoMessage?: ViewStyle }
}

export type PartialChatTheme = DeepPartial<ChatTheme>

/**
 * Without a colour the key is left out altogether, so regular(14) sets just the family and the
 * size, and a colour the core gives that style stays.
 */
const regular = (fontSize: number, color?: string): TextStyle => ({
  ...(color && { color }),
  fontFamily: "Poppins-Regular",
  fontSize,
})

/**
 * Merged field by field into a new object: the core's defaults stay unchanged, and a style named
 * in both keeps the core's fields that aren't set here. Colours of eight digits end in their
 * opacity, so 80 is about half and CC is 80 percent.
 */
export const defaultTheme: ChatTheme = deepMerge(coreDefaultTheme, {
  colors: {
    backgroundColorAvatar: "#EAEFED",
    backgroundColorIntro: "#EAEFED",
    backgroundColorSeeMore: "#00000080",
    backgroundColorNuvo: "#6A9493",
    backgroundColorFormMessage: "#EAEFED",
    borderColor: "#d8e5e1",
    linkColor: "#4A9BB5",
    limitColor: "#FF5555",
    primary: "#506769",
    replyHighlightBorder: "#A6A6A6",
    iconReverse: "#FFFFFF",
    contentBorderColor: "#FFFFFF",
    disabled: "#D0D0D0",
    error: "#f2a5a3",
    systemSeparator: "#E7E7E7",
    formIcon: "#FFFFFF",
  },
  texts: {
    avatar: { color: "#2F4544", fontFamily: "Poppins-Medium", fontSize: 16 },
    userName: { ...regular(12, "#506769"), lineHeight: 24 },
    seeMoreMedia: regular(32, "#FFFFFF"),
    date: { ...regular(12, "#506769"), textAlign: "right" },
    messageText: { ...regular(14), lineHeight: 20 },
    limitText: regular(12, "#FF5555"),
    dateMessage: { ...regular(14, "#506769"), textAlign: "center" },
    introMessageText: regular(12, "#506769"),
    replyAuthorName: regular(12, "#717171"),
    formTitleOther: { ...regular(16, "#365150"), lineHeight: 20 },
    formTitleUser: { ...regular(16, "#FFFFFF"), lineHeight: 20 },
    formInfoOther: {
      color: "#365150CC",
      fontFamily: "Poppins-Light",
      fontSize: 14,
      lineHeight: 20,
    },
    formInfoUser: { color: "#FFFFFFCC", fontFamily: "Poppins-Light", fontSize: 14, lineHeight: 20 },
    nuvoTitle: { color: "#FFFFFF", fontFamily: "Recoleta-Medium", fontSize: 14 },
    nuvoMessage: { color: "#FFFFFF", fontFamily: "Poppins-Light", fontSize: 10 },
    textTimeIndicator: { fontSize: 10 },
    systemText: { ...regular(10, "#717171"), textAlign: "center" },
  },
})

/**
 * Taken by place, so the names must follow the order in which createTheming returns them.
 */
const [useTheme, OuterThemeProvider, createStyles] = createTheming(defaultTheme)

/**
 * OuterThemeProvider isn't exported, because used alone it would leave the core's components
 * without the theme.
 */
export { createStyles, useTheme }

/** Sets the theme of the conversations inside it. What it leaves out keeps the kit's defaults. */
export const ThemeProvider = ({
  theme,
  children,
}: PropsWithChildren<{ theme?: PartialChatTheme }>) => {
  // Starts from the kit's defaults and not from a provider further out, so a nested provider
  // doesn't take over the outer one's changes. A new theme object is merged again even if its
  // fields are equal.
  const merged = useMemo(() => deepMerge<ChatTheme>(defaultTheme, theme), [theme])
  return (
    <OuterThemeProvider theme={merged}>
      <CoreThemeProvider theme={merged}>{children}</CoreThemeProvider>
    </OuterThemeProvider>
  )
}
