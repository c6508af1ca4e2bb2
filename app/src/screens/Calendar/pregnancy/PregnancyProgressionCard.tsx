/*
 * Sums up a pregnancy in a card with week, due date, trimester and a progress bar, and opens the
 * detail sheet on a press. `useProgression` derives all the figures in one memoized step. The card
 * takes those it shows itself and hands the rest to the sheet, so both speak of the same day.
 */
import { useMemo, useState } from "react"
import { useTranslation } from "react-i18next"

import { ProgressBarGroup } from "@/design/bars/ProgressBarGroup"
import { Card } from "@/design/Card"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { TextBold } from "@/design/TextBold"
import { differenceInDays } from "@/domain/calendarDays"
import { localDate } from "@/domain/dates"
import { refreshPregnancy } from "@/domain/pregnancy"
import { getPregnancyProgress, getPregnancyTrimester } from "@/domain/pregnancyProgress"
import type { Pregnancy } from "@/domain/user"
import { useLocale } from "@/store/localeHooks"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { PregnancyDetailBottomSheet } from "./PregnancyDetailBottomSheet"

/**
 * Sets the card's height and is also passed to `SplitCalendar`, which places its footer by it.
 * Changing one without the other would shift the captions and the button.
 */
export const PROGRESSION_CARD_HEIGHT = 100

/** The progress of the pregnancy today. Updated when the day changes. */
const useProgression = (pregnancy: Pregnancy) => {
  // A dependency of the memo below, so that the figures are worked out again on a new day even if
  // `pregnancy` is the same object.
  const today = useRefreshEveryDay()
  const { locale } = useLocale()
  return useMemo(() => {
    // `remainingDays` counts from today to the end: 10 when the end is ten days ahead, -2 two days
    // after it. `progress` turns a share into a whole percentage, such as 0.456 into 46.
    const { amenorrheaWeeks, currentMonth, expectedEnd } = refreshPregnancy(pregnancy)
    return {
      amenorrheaWeeks,
      month: currentMonth,
      dueDate: localDate(expectedEnd).format("LL"),
      remainingDays: differenceInDays(today, expectedEnd),
      trimester: getPregnancyTrimester(amenorrheaWeeks, locale),
      progress: Math.round(100 * getPregnancyProgress(amenorrheaWeeks, locale)),
    }
  }, [pregnancy, locale, today])
}

/** The progress of the pregnancy in short. A press opens more. */
export const PregnancyProgressionCard = ({ pregnancy }: { pregnancy: Pregnancy }) => {
  const { t } = useTranslation("translation", { keyPrefix: "PREGNANCY_CALENDAR.PROGRESSION" })
  // `detail` keeps `month`, `dueDate` and `remainingDays`, exactly the props the sheet needs. A
  // field added to `useProgression` ends up there too unless it is taken out here.
  const { amenorrheaWeeks, trimester, progress, ...detail } = useProgression(pregnancy)
  const [isOpen, setIsOpen] = useState(false)
  // i18next picks the "past" variant of the text by this context. The due day itself, at 0, still
  // gets the plain one.
  const context = detail.remainingDays < 0 ? "past" : undefined
  return (
    <>
      <Card
        height={PROGRESSION_CARD_HEIGHT}
        padding={16}
        justify="space-between"
        onPress={() => setIsOpen(true)}
      >
        <Stack.Row gap={8} align="flex-start">
          <Stack gap={4} style={{ flex: 1, minWidth: 0 }}>
            <TextBold numberOfLines={1}>{t("WEEKS", { weeks: amenorrheaWeeks })}</TextBold>
            <TextBold numberOfLines={1}>
              {t("DUE_DATE", { dueDate: detail.dueDate, context })}
            </TextBold>
          </Stack>
          <Tag label={t("TRIMESTER", { trimester })} />
        </Stack.Row>
        <ProgressBarGroup accent="lilac" progress={progress} animateOnMount />
      </Card>
      <PregnancyDetailBottomSheet {...detail} isVisible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  )
}
