/*
 * Shows one suggested appointment in a sheet: title, author if there is one, and a scrolling
 * description. The `suggestion` prop alone opens and closes it, since nothing is kept in state
 * here. `onClose` must therefore make the caller clear the suggestion, as `SuggestionsTab` does,
 * or the sheet stays.
 */
import type { AppointmentSuggestion } from "@/api/calendar/editorialDays"
import { Avatar } from "@/design/Avatar"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { EditorialText } from "./EditorialText"

interface SuggestionDetailBottomSheetProps {
  /** The sheet is open while this is set. */
  suggestion?: AppointmentSuggestion
  onClose: () => void
}

/** Explains a suggested appointment, and names the source. */
export const SuggestionDetailBottomSheet = ({
  suggestion,
  onClose,
}: SuggestionDetailBottomSheetProps) => {
  // Has to come before the destructuring below, which would throw on undefined; without a
  // suggestion no sheet is rendered at all.
  if (!suggestion) return null
  const { title, description, author } = suggestion
  return (
    <BottomSheet isVisible onClose={onClose}>
      <Stack.Scroll
        gap={24}
        padding={24}
        paddingTop={0}
        style={{ maxHeight: DEVICE_CONSTANTS.WINDOW_HEIGHT * 0.7 }}
      >
        <Stack gap={8}>
          <Text font="h2" role="heading">
            {title}
          </Text>
          {author && (
            <Stack.Row gap={8} align="center">
              <Avatar size="xs" picture={author.image?.url} />
              <Text font="bodyMdBold">{author.name}</Text>
            </Stack.Row>
          )}
        </Stack>
        <EditorialText content={description} />
      </Stack.Scroll>
    </BottomSheet>
  )
}
