/*
 * Renders text with the app's fonts and colours, in a plain and an animated form. Both pass their
 * props through useTypography, which turns the typographic ones into a style and returns the rest
 * for the native component. Plain text also limits how far the system's font size may enlarge it.
 * A context tells texts inside a modal whether its window has appeared yet.
 */
import { createContext, type PropsWithChildren, type Ref, useContext } from "react"
import {
  Animated,
  Text as NativeText,
  type TextProps as NativeTextProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from "react-native"
import { limitTextSize } from "@/platform/device/textSize"
import { type ContentColor, parseThemeColor, useAccentColor } from "./colors"
import { toInk } from "./legible"
import { type AccentName, type FontName, fontTokens, getLargestScale } from "./tokens"

/**
 * These keys are taken out of the native props, so adjustsFontSizeToFit reaches the native text
 * only by way of the hook.
 */
type Typography = {
  font?: FontName | "inherit"
  color?: ContentColor | "inherit"
  accent?: AccentName
  align?: TextStyle["textAlign"]
  decorationLine?: TextStyle["textDecorationLine"]
  ignoreFontPadding?: boolean
  tabularNums?: boolean
  grow?: boolean
  adjustsFontSizeToFit?: boolean
}

export type TextProps = Omit<NativeTextProps, keyof Typography> &
  Typography & { ref?: Ref<NativeText> }
type AnimatedTextProps = Omit<Animated.AnimatedProps<NativeTextProps>, keyof Typography> &
  Typography & { ref?: Ref<NativeText> }

/**
 * Undefined means that there is no provider above, which is not the same as a modal that isn't
 * shown yet.
 */
const AndroidModalShown = createContext<boolean | undefined>(undefined)

/** Texts fit their size to their box only once the window of their modal has appeared. */
export const AndroidModalShownProvider = ({
  isShown,
  children,
}: PropsWithChildren<{ isShown: boolean }>) => (
  <AndroidModalShown value={isShown}>{children}</AndroidModalShown>
)

export const useAndroidModalShown = () => useContext(AndroidModalShown)

const useTypography = <Props extends Typography>({
  font = "bodyMd",
  color = "primary",
  accent: ownAccent,
  align,
  decorationLine,
  ignoreFontPadding,
  tabularNums,
  grow,
  adjustsFontSizeToFit,
  ...textProps
}: Props) => {
  const accent = useAccentColor(ownAccent)
  const isModalShown = useAndroidModalShown()
  // With "inherit" the font or colour is left out altogether, so a nested text takes it from the
  // text around it.
  const typography: StyleProp<TextStyle> = [
    align && { textAlign: align },
    decorationLine && { textDecorationLine: decorationLine },
    color !== "inherit" && { color: toInk(parseThemeColor({ color, accent, group: "content" })) },
    font !== "inherit" && fontTokens[font],
    ignoreFontPadding && styles.ignoreFontPadding,
    tabularNums && styles.tabularNums,
    grow && styles.grow,
  ]
  // Outside a provider the undefined state counts as shown, so fitting works at once; inside one
  // it waits until isShown is true.
  return {
    typography,
    textProps,
    adjustsFontSizeToFit: adjustsFontSizeToFit && (isModalShown ?? true),
  }
}

export const Text = ({ style, ...props }: TextProps) => {
  const { typography, textProps, adjustsFontSizeToFit } = useTypography(props)
  const { font = "bodyMd", allowFontScaling, maxFontSizeMultiplier } = props
  // The caller's limit comes first, then the one for the font. An inherited font isn't known here,
  // so it gets no limit of its own.
  const largest = maxFontSizeMultiplier ?? (font === "inherit" ? undefined : getLargestScale(font))
  // The limit is worked out from typography and style together and put last, so it has the final
  // word on what it sets. With font scaling turned off it gets a factor of 1.
  return (
    <NativeText
      suppressHighlighting={!!props.onPress}
      {...textProps}
      maxFontSizeMultiplier={largest}
      adjustsFontSizeToFit={adjustsFontSizeToFit}
      style={[
        typography,
        style,
        limitTextSize([typography, style], allowFontScaling === false ? 1 : largest),
      ]}
    />
  )
}

/**
 * The caller's style follows the typography, so an animated colour or size given there takes the
 * place of the font's.
 */
const AnimatedText = ({ style, ...props }: AnimatedTextProps) => {
  const { typography, textProps, adjustsFontSizeToFit } = useTypography(props)
  return (
    <Animated.Text
      suppressHighlighting={!!props.onPress}
      {...textProps}
      adjustsFontSizeToFit={adjustsFontSizeToFit}
      style={[typography, style]}
    />
  )
}

Text.Animated = AnimatedText

const styles = StyleSheet.create({
  ignoreFontPadding: { includeFontPadding: false },
  tabularNums: { fontVariant: ["tabular-nums"] },
  // Browsers let a long word widen the text beyond its row unless it may be narrower.
  grow: { flex: 1, minWidth: 0 },
})
