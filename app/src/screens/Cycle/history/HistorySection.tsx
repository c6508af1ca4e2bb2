/*
 * Shows the first few entries of the history, with a button that leads to all of it. Cycles and
 * pregnancies are merged as on the full screen and cut to length afterwards, so a recent pregnancy
 * can take the place of an older cycle. Without entries the section leaves out its title and
 * button too.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { useSelectRelevantPregnancies } from "@/store/slices/user"
import { SectionTitle } from "@/trackers/home/SectionTitle"

import { openCycleHistory } from "../navigation"
import { HistoryRow } from "./CycleRepresentation"
import { getHistoryItems } from "./historyItems"

/**
 * Also the number of cycles to ask for, since without pregnancies all rows are cycles.
 */
const SHOWN = 3

/** The latest cycles and pregnancies. */
export const HistorySection = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.HISTORY" })
  const { data: cycles } = useCycleDataList({ minCount: SHOWN })
  const pregnancies = useSelectRelevantPregnancies()
  const mode = useCyclePreferences().data?.mode
  const items = useMemo(
    () => getHistoryItems(cycles, pregnancies).slice(0, SHOWN),
    [cycles, pregnancies],
  )
  // Has to stay below the hooks, which React needs in the same order at every render.
  if (items.length === 0) return null
  return (
    <Stack gap={24} style={style}>
      <SectionTitle>{t("SECTION_TITLE")}</SectionTitle>
      <Stack gap={16}>
        {items.map(item => (
          <HistoryRow key={item.key} item={item} mode={mode} />
        ))}
      </Stack>
      <Button variant="ghost" label={t("HISTORY_CTA")} onPress={openCycleHistory} />
    </Stack>
  )
}
