/*
 * Offers the four answers to a tool as a row of faces, bare for the bottom sheet or in a card with
 * the tool's title. A press goes from EmojiLabel through ToolInput to the caller's onValuePress
 * with the value of that choice. Nothing is stored or saved here.
 */
import { useTranslation } from "react-i18next"

import { TOOL_VALUES, type ToolValue } from "@/api/therapyTools"
import { Card } from "@/design/Card"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

/** From bad to great. */
const CHOICES: { value: ToolValue; label: string; emoji: IconName }[] = [
  { value: TOOL_VALUES.BAD, label: "BAD", emoji: "custom:RateEmojiBad" },
  { value: TOOL_VALUES.NEUTRAL, label: "NEUTRAL", emoji: "custom:RateEmojiNeutralAlt" },
  { value: TOOL_VALUES.GOOD, label: "GOOD", emoji: "custom:RateEmojiGood" },
  { value: TOOL_VALUES.GREAT, label: "GREAT", emoji: "custom:RateEmojiGreat" },
]

/**
 * A flex basis of 0 lets the four labels share the row evenly, whatever the length of their words.
 * The font multiplier of 1 keeps large system fonts from breaking that row.
 */
const EmojiLabel = ({
  label,
  emoji,
  onPress,
}: {
  label: string
  emoji: IconName
  onPress: () => void
}) => (
  <Pressable
    feedback="opacity"
    onPress={onPress}
    grow
    align="center"
    gap={4}
    paddingVertical={4}
    style={{ flexBasis: 0 }}
  >
    <Icon name={emoji} size={40} />
    <Text font="bodyLg" align="center" maxFontSizeMultiplier={1}>
      {label}
    </Text>
  </Pressable>
)

/**
 * It doesn't lock after a press, so callers must deal with repeated ones: the sheet does it with a
 * ref, ToolsTab by taking the card away.
 */
export const ToolInput = ({ onValuePress }: { onValuePress: (value: ToolValue) => void }) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.DASHBOARD.TABS.TOOLS.VALUES",
  })
  return (
    <Stack.Row gap={4} alignSelf="stretch">
      {CHOICES.map(({ value, label, emoji }) => (
        <EmojiLabel
          key={value}
          label={t(label)}
          emoji={emoji}
          onPress={() => onValuePress(value)}
        />
      ))}
    </Stack.Row>
  )
}

interface ToolInputCardProps {
  title: string
  onValuePress: (value: ToolValue) => void
}

export const ToolInputCard = ({ title, onValuePress }: ToolInputCardProps) => (
  <Card radius="md" padding={16} gap={16}>
    <Text font="h3" role="heading">
      {title}
    </Text>
    <ToolInput onValuePress={onValuePress} />
  </Card>
)
