/*
 * Draws one content of a chapter as a row: a round icon, the title and a chevron. The state,
 * worked out by the caller, decides the icon, its fill and border, and what a screen reader says.
 * The measures of the icon are exported because the chapter's lines are drawn to fit them.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import type { ContentType, TherapyContent } from "@/api/therapyRecords"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { hitSlop } from "@/design/IconButton"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import type { ContentState } from "./chapterProgress"

export const ICON_CONTAINER_SIZE = 32
export const DASHED_LINE_WIDTH = 1.5

/**
 * As a full Record it makes the compiler ask for an icon when ContentType gains a member.
 */
const ICONS: Record<ContentType, IconName> = {
  video: "animated_images",
  audio: "headphones",
  article: "article",
  guide: "newsmode",
}

type ContentIconProps = Pick<TherapyContent, "type" | "isTraining"> & { state: ContentState }

/**
 * Being done comes before being an exercise, and that before the type: a finished exercise shows
 * the check, an open one the footprint, an open article its own icon. The last fallback serves a
 * type that the record doesn't hold at run time.
 */
const ContentIcon = ({ type, isTraining, state }: ContentIconProps) => {
  const isDone = state === "done"
  // Exercises are filled from the start, lessons only once they are done. The icon's colour
  // follows the same flag, so the two must change together.
  const isFull = isTraining || isDone
  const name = isDone ? "check" : isTraining ? "footprint" : (ICONS[type] ?? "check")
  return (
    <Stack
      accentScope="mandarin"
      width={ICON_CONTAINER_SIZE}
      height={ICON_CONTAINER_SIZE}
      radius="round"
      align="center"
      justify="center"
      color={isFull ? "accentPrimary" : "accentTertiary"}
      borderWidth={state === "default" ? 0 : DASHED_LINE_WIDTH}
      borderColor="accentPrimary"
    >
      <Icon
        name={name}
        size={isTraining ? undefined : 24}
        // White on orange can't be seen in the dark.
        color={isFull ? "primary" : "accentPrimary"}
      />
    </Stack>
  )
}

type SessionContentProps = ContentIconProps &
  Pick<TherapyContent, "title"> & {
    /**
     * Takes away both the press and the chevron, while the icon and the title stay as they are.
     */
    disabled?: boolean
    onPress?: () => void
    style?: StyleProp<ViewStyle>
  }

/** One content of a chapter. */
export const SessionContent = ({
  type,
  state,
  isTraining,
  title,
  disabled,
  onPress,
  style,
}: SessionContentProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "THERAPY.DEFAULT.SESSION_CONTENT.CONTROL_BAR",
  })
  // The check is only visible, so the label says in words that the content is done.
  const label = state === "done" ? `${title}, ${t("DONE")}` : (title ?? undefined)
  return (
    <Pressable
      feedback="opacity"
      hitSlop={hitSlop.small}
      onPress={disabled ? undefined : onPress}
      aria-label={label}
      direction="row"
      align="center"
      gap={12}
      minHeight={40}
      style={style}
    >
      <ContentIcon type={type} isTraining={isTraining} state={state} />
      <Text font={isTraining ? "bodyMd" : "bodyMdBold"} numberOfLines={2} grow>
        {title}
      </Text>
      {!disabled && <Icon name="chevron_right" />}
    </Pressable>
  )
}
