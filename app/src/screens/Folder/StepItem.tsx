/*
 * Draws one step as a row that can be pressed and, while it is selected, the content cards below
 * it. It keeps no state: the parent says which step is selected and reacts to the press. The
 * connecting line comes before the row in the tree, so it lies beneath the badge.
 */
import { StyleSheet } from "react-native"

import { formatRecommendations } from "@/api/content/contentCards"
import type { FolderStep } from "@/api/content/contentDetails"
import { ContentCard } from "@/content/cards/ContentCard"
import { StepPatch } from "@/content/lists/StepPatch"
import { Icon } from "@/design/Icon/Icon"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"

const { lilac, mandarin } = colorTokens.accent

interface StepItemProps extends Pick<FolderStep, "order" | "title" | "duration" | "content"> {
  isSelected: boolean
  isLast: boolean
  onPress: () => void
}

/**
 * The defaults replace undefined but not null. An empty or null duration draws no second line.
 */
export const StepItem = ({
  order = 0,
  title = "",
  duration = "",
  content,
  isSelected,
  isLast,
  onPress,
}: StepItemProps) => (
  <Stack gap={16}>
    {/* A line to the next step's badge. */}
    {!isSelected && !isLast && <Stack color={mandarin.secondary} style={styles.line} />}
    <Pressable
      onPress={onPress}
      aria-expanded={isSelected}
      feedback="opacity"
      direction="row"
      align="center"
      gap={16}
      minHeight={44}
    >
      <StepPatch step={order} color={isSelected ? lilac.secondary : mandarin.secondary} />
      <Stack grow>
        <Text numberOfLines={2}>{title}</Text>
        {duration ? (
          <Text font="bodySm" color="secondary">
            {duration}
          </Text>
        ) : null}
      </Stack>
      <Icon name="chevron_right" style={isSelected && styles.turned} />
    </Pressable>
    {isSelected && (
      <Stack gap={8}>
        {formatRecommendations(content).map(card => (
          <ContentCard key={`${card.type}_${card.id}`} {...card} />
        ))}
      </Stack>
    )}
  </Stack>
)

/**
 * The line starts at 22, half the row's minimum height of 44, and ends 34 below the item: the gap
 * of 12 between items in StepTab plus 22, the middle of the next row.
 */
const styles = StyleSheet.create({
  line: { position: "absolute", left: 19, top: 22, bottom: -34, width: 2 },
  turned: { transform: [{ rotate: "90deg" }] },
})
