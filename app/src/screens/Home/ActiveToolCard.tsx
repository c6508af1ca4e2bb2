/*
 * Draws the card of one tool with two separate press targets: the text opens the tool, and the
 * button beside it adds an entry. The labels come ready from the caller, and the title adapts to
 * the text size of the device.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { IconButton } from "@/design/IconButton"
import { Pictogram, type PictogramProps } from "@/design/Pictogram/Pictogram"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { NARROW_TEXT_SCALE } from "@/design/tokens"
import { useTextScale } from "@/platform/device/textSize"

interface ActiveToolCardProps {
  title: string
  /**
   * Either the props of a Pictogram or a ready node under picture. The presence of that key tells
   * the two apart, so PictogramProps must not gain a key of the same name.
   */
  illustration: PictogramProps | { picture: ReactNode }
  /** The latest entry. */
  measureLabel: ReactNode
  /** When it was. */
  dateLabel?: string
  onPress: () => void
  /** Adds the next one. */
  onAddPress: () => void
}

const ILLUSTRATION = 24

/** The latest entry of a tool that is in use, on the card of its child. */
export const ActiveToolCard = ({
  title,
  illustration,
  measureLabel,
  dateLabel,
  onPress,
  onAddPress,
}: ActiveToolCardProps) => {
  const { t } = useTranslation()
  // Above the narrow scale the title may wrap to three lines and keeps its size. Otherwise it
  // stays on one line and shrinks to fit.
  const isLarge = useTextScale() > NARROW_TEXT_SCALE
  return (
    <Stack.Row align="center">
      <Pressable
        grow
        gap={8}
        paddingLeft={16}
        paddingVertical={8}
        onPress={onPress}
        style={{ minWidth: 0 }}
      >
        <Text font="h3" numberOfLines={isLarge ? 3 : 1} adjustsFontSizeToFit={!isLarge}>
          {title}
        </Text>
        <Stack.Row align="center" gap={8} wrap>
          {"picture" in illustration ? (
            illustration.picture
          ) : (
            <Pictogram {...illustration} size={ILLUSTRATION} />
          )}
          <Text font="bodyMdBold">{measureLabel}</Text>
          {dateLabel && <Text color="secondary">{dateLabel}</Text>}
        </Stack.Row>
      </Pressable>
      <IconButton
        name="add"
        aria-label={`${t("TOOLS.HOME.ACTIONS.ADD")}: ${title}`}
        hitSlop={12}
        onPress={onAddPress}
        style={{ marginLeft: 8, marginRight: 16 }}
      />
    </Stack.Row>
  )
}

// A node passed as picture is drawn as it is, so its maker can read this size to match the
// pictograms.
ActiveToolCard.pictureSize = ILLUSTRATION
