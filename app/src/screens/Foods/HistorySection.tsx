/*
 * Shows a short history on the food home, grouped by day, and lets a press on a card open the edit
 * sheet. A pressed card puts its tasting into local state, the sheet reads it from there, and
 * closing clears it. With no tastings at all, a text and a button to the foods to introduce take
 * the place of the list.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { Kid } from "@/domain/user"
import type { ToolRoute } from "@/navigation/routeParams"
import { JOURNALING_STACK } from "@/navigation/routes"
import { groupByDay } from "@/trackers/home/entryDays"
import {
  HistorySectionDivider,
  MAX_DISPLAYED_HISTORY_ITEMS,
} from "@/trackers/home/HistorySectionDivider"
import { SectionTitle } from "@/trackers/home/SectionTitle"
import { openTool } from "@/trackers/openTool"

import { EditFoodBottomSheet } from "./EditFoodBottomSheet"
import type { Tasting } from "./foodLists"
import { HistoryCard } from "./HistoryCard"

/**
 * A day with nine tastings shows its first six here, and the button below the list opens the
 * history screen.
 */
const TASTINGS_A_DAY = 6

interface HistorySectionProps {
  child: Kid
  /** Newest first. */
  tastings: readonly Tasting[]
}

/** The latest tastings, or an invitation to begin. */
export const HistorySection = ({ child, tastings }: HistorySectionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.HOME.HISTORICAL" })
  // The tasting being edited, or undefined when there is none. The sheet is rendered in both
  // cases.
  const [edited, setEdited] = useState<Tasting>()
  const open = (screen: ToolRoute) => openTool(screen, { childId: child.id })
  // This return must stay below the hooks, which have to run in the same order on each render.
  if (!tastings.length) {
    return (
      <Stack gap={16}>
        <SectionTitle>{t("TITLE")}</SectionTitle>
        <Text align="center" color="secondary">
          {t("EMPTY.DESCRIPTION", { name: child.firstName })}
        </Text>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("EMPTY.CTA")}
          onPress={() => open(JOURNALING_STACK.FOOD_DIVERSIFICATION_TO_INTRODUCE_SCREEN)}
        />
      </Stack>
    )
  }
  // Both slices cut from the front, so the limits keep the latest days and tastings only because
  // the list comes newest first.
  return (
    <Stack gap={16}>
      <SectionTitle>{t("TITLE")}</SectionTitle>
      {groupByDay(tastings)
        .slice(0, MAX_DISPLAYED_HISTORY_ITEMS)
        .map(({ date, data }) => (
          <Stack key={date} gap={8}>
            <HistorySectionDivider date={date} />
            {data.slice(0, TASTINGS_A_DAY).map(tasting => (
              <HistoryCard key={tasting.id} tasting={tasting} onPress={setEdited} />
            ))}
          </Stack>
        ))}
      <Button
        variant="subtle"
        label={t("CTA")}
        onPress={() => open(JOURNALING_STACK.FOOD_DIVERSIFICATION_HISTORY_SCREEN)}
      />
      <EditFoodBottomSheet tasting={edited} onClose={() => setEdited(undefined)} />
    </Stack>
  )
}
