import type { StyleProp, ViewStyle } from "react-native"

import { NavBar } from "@/design/bars/NavBar"
import { ProgressBar } from "@/design/bars/ProgressBar"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"

interface ProgressTopBarProps {
  style?: StyleProp<ViewStyle>
  title: string
  /** The number of the step, from 1. */
  progress: number
  total: number
  onPress: () => void
  /** Shows the back button on the first step, too. */
  showBack?: boolean
}

/** The progress of a form with several steps, with a back button. */
export const ProgressTopBar = ({
  style,
  title,
  progress,
  total,
  onPress,
  showBack = false,
}: ProgressTopBarProps) => (
  <Stack gap={16} style={style}>
    <NavBar
      title={title}
      noIcon={!showBack && progress <= 1}
      onBackPress={onPress}
      RightComponent={total > 1 && <Tag label={`${progress}/${total}`} />}
    />
    {total > 1 && (
      <ProgressBar
        accent="lilac"
        progress={(progress / total) * 100}
        animateOnMount
        onMountAnimationConfig={{ duration: 500 }}
      />
    )}
  </Stack>
)
