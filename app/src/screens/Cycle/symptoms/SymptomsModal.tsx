/*
 * Shows in a bottom sheet what was recorded on one day, with a button that leads to editing it.
 * The day's records are fetched, turned into a selection and given to `SymptomsList` without
 * `onPress`, so they can only be read there.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { useCycleSymptomListDay } from "@/api/cycleSymptoms"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { Button } from "@/design/Button"
import { Loader } from "@/design/Loader"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { localDate } from "@/domain/dates"

import { leaveSheet } from "../../shared/leaveSheet"
import { openAddSymptom } from "../navigation"
import { SymptomsList } from "./SymptomsList"
import { getSelection } from "./selection"

interface SymptomsModalProps {
  day: string
  onClose: () => void
}

/**
 * Mounted just while a day is set, so the query hook has a day to ask for. The error view needs
 * both a failure and no data: if a later fetch fails, the records already loaded stay visible. The
 * edit button is there in each of these states.
 */
const SymptomsModalContent = ({ day, onClose }: SymptomsModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SYMPTOMS" })
  const { data, isLoading, isError, refetch } = useCycleSymptomListDay(day)
  // Keeps the same map between renders while the data is unchanged; a new one each time would
  // defeat the memo in `SymptomsList`.
  const selection = useMemo(() => getSelection(data), [data])
  return (
    <Stack.Scroll style={{ maxHeight: 0.8 * DEVICE_CONSTANTS.WINDOW_HEIGHT }}>
      <Stack gap={24} padding={24} paddingTop={0}>
        <Text font="h3" role="heading">
          {t("DISPLAY_TITLE", { date: localDate(day).format("DD MMM YYYY") })}
        </Text>
        {isLoading && <Loader size="lg" />}
        {data && <SymptomsList selectedDay={day} selectedSymptoms={selection} selectedOnly />}
        {!data && isError && (
          <EmptyListExplorer titleType="ERROR" descriptionType="ERROR" onRetry={refetch} />
        )}
        <Button
          label={t("EDIT_CTA")}
          onPress={() => leaveSheet(onClose, () => openAddSymptom(day))}
        />
      </Stack>
    </Stack.Scroll>
  )
}

/** What was recorded on a day. */
export const SymptomsModal = ({ day, onClose }: { day?: string; onClose: () => void }) => (
  <BottomSheet isVisible={!!day} onClose={onClose}>
    {!!day && <SymptomsModalContent day={day} onClose={onClose} />}
  </BottomSheet>
)
