/*
 * Shows a setting's name and value beside an edit button, where the whole line reacts to a press
 * as well. The line is hidden from screen readers as a control, so the button's accessibility
 * label repeats the name and the value.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { Button } from "@/design/Button"
import { hitSlop } from "@/design/IconButton"
import { Pressable } from "@/design/Pressable"
import { Text } from "@/design/Text"
import { useDebouncedPress } from "@/design/useDebouncedPress"

interface EditLabelProps {
  style?: StyleProp<ViewStyle>
  /**
   * Joined to `spanText` without a space, so it brings its own separator: "Unit: " and "ml" give
   * "Unit: ml".
   */
  title: string
  /** The current value. */
  spanText: string
  onPress: () => void
}

/** A setting in one line. A press opens where it is changed. */
export const EditLabel = ({ style, title, spanText, onPress }: EditLabelProps) => {
  const { t } = useTranslation()
  // One handler serves both the line and the button inside it.
  const handlePress = useDebouncedPress(onPress)
  return (
    <Pressable
      direction="row"
      align="center"
      justify="space-between"
      gap={8}
      feedback="opacity"
      hitSlop={hitSlop.medium}
      onPress={handlePress}
      // Screen readers find the button in it.
      role="none"
      accessible={false}
      focusable={false}
      style={style}
    >
      <Text grow>
        {title}
        <Text font="bodyMdBold">{spanText}</Text>
      </Text>
      <Button
        variant="subtle"
        label={t("COMMON.EDIT_LABEL")}
        rightIcon={{ name: "chevron_right" }}
        accessibilityLabel={`${title}${spanText}, ${t("COMMON.EDIT_LABEL")}`}
        onPress={handlePress}
      />
    </Pressable>
  )
}
