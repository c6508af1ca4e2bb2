import { useState } from "react"
import { useTranslation } from "react-i18next"

import type { AppointmentSuggestion } from "@/api/calendar/editorialDays"
import { Stack } from "@/design/Stack"

import { AppointmentCard } from "../../Appointments/AppointmentCard"
import { EmptyTab } from "./EmptyTab"
import { SuggestionDetailBottomSheet } from "./SuggestionDetailBottomSheet"

/** The appointments that make sense around a day. */
export const SuggestionsTab = ({
  suggestions,
}: {
  suggestions: readonly AppointmentSuggestion[]
}) => {
  const { t } = useTranslation()
  const [opened, setOpened] = useState<AppointmentSuggestion>()
  if (!suggestions.length)
    return <EmptyTab text={t("CHILD_CALENDAR.DAY_DETAIL.SUGGESTIONS.EMPTY")} />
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
