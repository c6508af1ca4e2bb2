import { useSafeAreaInsets } from "react-native-safe-area-context"

import { IconButton, type IconButtonProps } from "@/design/IconButton"

const MARGIN = 16

/** Adds an entry. Floats over the lower right corner of the screen. */
export const FloatingButton = ({ style, ...props }: Omit<IconButtonProps, "name">) => {
  const { bottom } = useSafeAreaInsets()
  return (
    <IconButton
      {...props}
      name="add"
      size="lm"
      style={[{ position: "absolute", right: MARGIN, bottom: MARGIN + bottom }, style]}
    />
  )
}
