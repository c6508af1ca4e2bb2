/*
 * Shows a card that opens the sheet for adding an entry, and holds whether that sheet is open.
 */
import { memo, useState } from "react"
import { useTranslation } from "react-i18next"

import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { StoryCard } from "../strip/StoryCard"
import { AddEventBottomSheet } from "./AddEventBottomSheet"

/** Opens the sheet that adds an entry. */
export const AddEventCard = memo(() => {
  const { t } = useTranslation()
  // The sheet is mounted just while this is true, so its hooks don't run behind a closed card, and
  // each opening starts with fresh state.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <StoryCard
        seen={false}
        color="primary"
        aria-label={t("HOME.STORIES.ADD_EVENT.CARD")}
        onPress={() => setIsOpen(true)}
      >
        <Stack grow justify="flex-end" align="center" gap={2}>
          <Icon name="add_circle_fill" size={48} color="accentSecondary" />
          <Text font="bodySmBold" align="center">
            {t("HOME.STORIES.ADD_EVENT.CARD")}
          </Text>
        </Stack>
      </StoryCard>
      {isOpen && <AddEventBottomSheet onClose={() => setIsOpen(false)} />}
    </>
  )
})
