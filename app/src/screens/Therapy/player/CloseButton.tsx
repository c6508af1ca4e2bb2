import type { StyleProp, ViewStyle } from "react-native"

import { BackButton, type BackButtonProps } from "@/design/bars/BackButton"
import { Stack } from "@/design/Stack"

interface CloseButtonProps extends Pick<BackButtonProps, "variant" | "color"> {
  onPress: () => void
  /** Distance from the page's top. */
  top?: number
  style?: StyleProp<ViewStyle>
}

/** Leaves the session, at the top right of a page. */
export const CloseButton = ({ onPress, top = 16, style, ...look }: CloseButtonProps) => (
  <Stack.Absolute top={top} right={16} style={style}>
    <BackButton type="close" variant="secondary" {...look} onPress={onPress} />
  </Stack.Absolute>
)
