/*
 * Draws the home card of a pregnancy: title, elapsed time, picture and size of the baby, and below
 * them the days and actions. The age from the store feeds all of these, and a press on the card
 * opens the baby scene for the same week. The two exported helpers are plain functions that take
 * what they need as arguments, so they can be tested without drawing the card.
 */
import type { TFunction } from "i18next"
import { useTranslation } from "react-i18next"

import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { clamp } from "@/domain/numbers"
import type { getPregnancyAge } from "@/domain/pregnancy"
import { late } from "@/navigation/late"
import { BuildEnv } from "@/platform/start/buildEnv"
import { usePregnancyAge } from "@/store/usePregnancyAge"

import { openBabyScene } from "../Pregnancy/openBabyScene"
import { FamilyCardUI } from "../shared/FamilyCardUI"

/**
 * These two parts come through dynamic imports, so their modules aren't needed to draw the title,
 * the tag and the picture.
 */
const PregnancySize = late(async () => (await import("../Pregnancy/homeParts")).PregnancySize)
const PregnancyDays = late(async () => (await import("./PregnancyDays")).PregnancyDays)

/** On a narrow screen it leaves room for the words beside it. */
const PICTURE_SIZE = Math.min(200, DEVICE_CONSTANTS.WINDOW_WIDTH - 160)

/** The baby as it looks in a week of amenorrhea. */
export const getPregnancyModelPicture = (week: number) =>
  `${BuildEnv.S3_BABY}S${String(clamp(week, { min: 2, max: 40 })).padStart(2, "0")}.webp`

/** "26 weeks and 3 days" */
export const getElapsedTimeInfos = (
  { amenorrheaWeeks, extraDays }: ReturnType<typeof getPregnancyAge>,
  t: TFunction,
) => {
  // The pieces are joined without spaces, so the translated "and" has to bring its own. With 0
  // extra days only the weeks remain: "26 weeks", not "26 weeks and 0 days".
  const weeks = t("COMMON.AMENORRHEA_WEEKS", { count: amenorrheaWeeks })
  return extraDays > 0
    ? weeks + t("COMMON.AND") + t("COMMON.VALUE.DAY", { count: extraDays })
    : weeks
}

export const PregnancyCard = () => {
  const { t } = useTranslation()
  const age = usePregnancyAge()
  // It has ended while the card fades away.
  if (!age) return <FamilyCardUI />
  const { amenorrheaWeeks } = age
  // The picture is positioned absolutely and adds no height to the card. It comes first so that
  // the words, drawn later, lie over it where they meet.
  return (
    <FamilyCardUI accentScope="sea" onPress={() => openBabyScene(amenorrheaWeeks)}>
      <Image
        source={getPregnancyModelPicture(amenorrheaWeeks)}
        size={PICTURE_SIZE}
        style={{ position: "absolute", top: 32, right: 0 }}
      />
      <Stack gap={12} align="flex-start" minHeight={128}>
        <Text font="h2">{t("HOME.HEADER.FAMILY_CARDS.PREGNANCY.TITLE")}</Text>
        <Tag label={getElapsedTimeInfos(age, t)} />
        <PregnancySize amenorrheaWeeks={amenorrheaWeeks} />
      </Stack>
      <PregnancyDays amenorrheaWeeks={amenorrheaWeeks} />
    </FamilyCardUI>
  )
}
