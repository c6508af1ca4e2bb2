/*
 * Provides two parts of the home for a pregnancy: the size comparison and the row of buttons. Both
 * take the weeks of amenorrhea. PregnancySize loads the content of that week and shows its
 * comparison, with a button to change it. PregnancyActions leads to the progression, the 3D model
 * and the calendar. Where content or a model is needed, the week is first brought into the range
 * from 2 to 42.
 */
import { useTranslation } from "react-i18next"

import { logSelect3DBaby } from "@/analytics/contentEvents"
import { useGetPregnancyWeekContent } from "@/api/content/pregnancyWeeks"
import { Button } from "@/design/Button"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { clamp } from "@/domain/numbers"
import { inHome, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { HOME_STACK } from "@/navigation/routes"
import { hasScreen } from "@/navigation/screenRegistry"
import { COMPARISON } from "@/store/slices/pregnancyWeekComparison"

import { goToPregnancyCalendarScreen } from "../Calendar/openCalendar"
import {
  canTogglePregnancyWeekComparison,
  getPregnancyWeekComparisonToDisplay,
  getSizeComparison,
  usePregnancyWeekComparison,
} from "./weekComparison"

/**
 * The real week of the pregnancy. It may lie outside the range that has content.
 */
interface WeekProps {
  amenorrheaWeeks: number
}

/** The weeks for which there are a text and a model. */
const getCardWeek = (week: number) => clamp(week, { min: 2, max: 42 })

/** On the home: what the baby is as big as. */
export const PregnancySize = (props: WeekProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "PREGNANCY_PROGRESSION" })
  // Week 1 becomes 2 and week 43 becomes 42. The query, the comparison and the check for the
  // button below all use this value, so they agree on the week.
  const amenorrheaWeeks = getCardWeek(props.amenorrheaWeeks)
  const { data: week } = useGetPregnancyWeekContent(amenorrheaWeeks)
  const { comparison, toggle } = usePregnancyWeekComparison()
  // Shows nothing until there is content. The return stands after the hooks, which React needs to
  // be called in the same order on each render.
  if (!week) return null
  // The button's label is based on this resolved comparison and not on the stored choice, so it
  // matches the picture beside it.
  const shown = getPregnancyWeekComparisonToDisplay({ amenorrheaWeeks, comparison })
  const { description, picture } = getSizeComparison(week, shown)
  // The refresh button sits on the picture's corner and is rendered with it: without a picture
  // there is nothing to press.
  return (
    <Stack.Row align="center" gap={8}>
      {picture?.url && (
        <Stack>
          <Image source={picture.url} size={48} contentFit="contain" aria-hidden />
          {canTogglePregnancyWeekComparison(amenorrheaWeeks) && (
            <IconButton
              name="refresh"
              size="xs"
              variant="accent"
              hitSlop={12}
              aria-label={t(shown === COMPARISON.FRUIT ? "SWITCH_TO_FRUIT" : "SWITCH_TO_ANIMAL")}
              onPress={toggle}
              style={{ position: "absolute", top: -4, right: -4 }}
            />
          )}
        </Stack>
      )}
      <Stack width={88}>
        <Text font="bodySm">{description}</Text>
      </Stack>
    </Stack.Row>
  )
}

/** On the home: what there is to see of the pregnancy. */
export const PregnancyActions = ({ amenorrheaWeeks }: WeekProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "HOME.HEADER.FAMILY_CARDS.PREGNANCY.CTA",
  })
  // The logged week and the opened week are the same limited value. Navigation does not wait for
  // the logging.
  const openModel = () => {
    const week = getCardWeek(amenorrheaWeeks)
    void logSelect3DBaby({ weekNumber: week })
    // toRoute gives the arguments of navigate as a list, hence the spread.
    navigate(...toRoute(inHome(HOME_STACK.BABY_SCENE_SCREEN, { week })))
  }
  // The 3D button appears only if its screen is registered, so it cannot lead to a missing route.
  // The calendar's handler is wrapped so that nothing from the press reaches the function as an
  // argument.
  return (
    <Stack.Row justify="center" gap={8} wrap>
      <Button
        variant="accent"
        label={t("INFO")}
        leftIcon={{ name: "info" }}
        onPress={() => navigate(...toRoute(inHome(HOME_STACK.PREGNANCY_PROGRESSION_SCREEN, {})))}
      />
      {hasScreen(HOME_STACK.BABY_SCENE_SCREEN) && (
        <Button
          variant="accent"
          label={t("3D")}
          leftIcon={{ name: "view_in_ar" }}
          testID="PregnancyCard-OpenButton"
          onPress={openModel}
        />
      )}
      <Button
        variant="accent"
        label={t("CALENDAR")}
        leftIcon={{ name: "calendar_month" }}
        onPress={() => goToPregnancyCalendarScreen()}
      />
    </Stack.Row>
  )
}
