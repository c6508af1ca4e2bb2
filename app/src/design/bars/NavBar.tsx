import type { ReactNode } from "react"
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from "react-native"
import { useTextScale } from "@/platform/device/textSize"
import type { ContentColor } from "../colors"
import { Stack } from "../Stack"
import { Text } from "../Text"
import { titleFont } from "../titleFont"
import { NARROW_TEXT_SCALE } from "../tokens"
import { BackButton } from "./BackButton"

export const BACK_BUTTON_SIZE = 32
/** At both sides of the bar, and between its parts. */
const MARGINS = 48
/** Where the back button rests; headers that move it while scrolling start from here. */
export const INITIAL_TOP_POSITION = 0

type AnimatedStyle = Animated.WithAnimatedValue<StyleProp<ViewStyle>>

export type NavBarProps = {
  title?: string
  /** Called instead of going back. */
  onBackPress?: () => void
  noIcon?: boolean
  withCloseButton?: boolean
  RightComponent?: ReactNode
  /** How much of the title's line it takes. */
  rightWidth?: number
  textColor?: ContentColor
  isLoading?: boolean
  style?: AnimatedStyle
  containerStyle?: StyleProp<ViewStyle>
  iconStyle?: AnimatedStyle
}

export const NavBar = ({
  title,
  onBackPress,
  noIcon = false,
  withCloseButton = false,
  RightComponent,
  rightWidth = RightComponent ? BACK_BUTTON_SIZE : 0,
  textColor,
  isLoading = false,
  style,
  containerStyle,
  iconStyle,
}: NavBarProps) => {
  const isLarge = useTextScale() > NARROW_TEXT_SCALE
  return (
    <Animated.View style={style}>
      <Stack.Row
        wrap={isLarge}
        align="center"
        gap={8}
        minHeight={BACK_BUTTON_SIZE}
        paddingLeft={noIcon ? 0 : BACK_BUTTON_SIZE}
        style={containerStyle}
      >
        {!noIcon && (
          <Animated.View style={[styles.backButton, iconStyle]}>
            <BackButton
              type={withCloseButton ? "close" : "back"}
              onPress={onBackPress}
              disabled={isLoading}
            />
          </Animated.View>
        )}
        <Text
          font={titleFont(title, MARGINS + (noIcon ? 0 : BACK_BUTTON_SIZE) + rightWidth)}
          color={textColor}
          role={title ? "heading" : undefined}
          grow
          style={isLarge && styles.largeTitle}
        >
          {title}
        </Text>
        {RightComponent}
      </Stack.Row>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  // What stands beside it moves below where a long word would be broken.
  largeTitle: { flexBasis: 200 },
  backButton: { position: "absolute", left: -6, top: INITIAL_TOP_POSITION },
})
