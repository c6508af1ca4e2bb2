/*
 * Lists a day's suggested appointments as cards, or a single sentence if there are none. Pressing
 * a card puts its suggestion into state, which opens the detail sheet; closing the sheet clears
 * the state again.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { AppointmentSuggestion } from "@/api/calendar/editorialDays"
import { Stack } from "@/design/Stack"

import { AppointmentCard } from "../../Appointments/AppointmentCard"
import type { ItemKind } from "../items/itemKinds"
import { EmptyTab } from "./EmptyTab"
import { SuggestionDetailBottomSheet } from "./SuggestionDetailBottomSheet"

/** The appointments that make sense around a day. */
export const SuggestionsTab = ({
  kind,
  suggestions,
}: {
  kind: ItemKind
  suggestions: readonly AppointmentSuggestion[]
}) => {
  const { t } = useTranslation("translation", {
    keyPrefix: `${kind.calendar}.DAY_DETAIL.SUGGESTIONS`,
  })
  // Holds the whole suggestion, not its id, so the sheet needs no lookup. Both hooks run before
  // the return for an empty list, as React wants the same hooks in each render.
  const [opened, setOpened] = useState<AppointmentSuggestion>()
  if (!suggestions.length) return <EmptyTab text={t("EMPTY")} />
  return (
    <Stack gap={8}>
      {suggestions.map(suggestion => (
        <AppointmentCard
          key={suggestion.id}
          type="suggestion"
          title={suggestion.title}
          description={suggestion.description}
          start={suggestion.start}
          end={suggestion.end}
          onPress={() => setOpened(suggestion)}
        />
      ))}
      <SuggestionDetailBottomSheet suggestion={opened} onClose={() => setOpened(undefined)} />
    </Stack>
  )
}
