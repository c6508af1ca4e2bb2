import type { TFunction } from "i18next"
import { useTranslation } from "react-i18next"

import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { getDayText, getDiff } from "@/domain/dates"
import { clamp } from "@/domain/numbers"
import type { Pregnancy } from "@/domain/user"
import { late } from "@/navigation/late"
import { BuildEnv } from "@/platform/start/buildEnv"

import { CONTRACTION_TOOL } from "../Contractions/register"
import { FamilyCardUI } from "../shared/FamilyCardUI"

const HomeWeek = late(async () => (await import("../Calendar/widgets/HomeWeek")).default)
const PregnancySize = late(async () => (await import("../Pregnancy/homeParts")).PregnancySize)
const PregnancyActions = late(async () => (await import("../Pregnancy/homeParts")).PregnancyActions)
const ToolRow = late(async () => (await import("../Tools/ToolRow")).ToolRow)

/** The baby as it looks in a week of amenorrhea. */
export const getPregnancyModelPicture = (week: number) =>
  `${BuildEnv.S3_BABY}S${String(clamp(week, { min: 2, max: 40 })).padStart(2, "0")}.webp`

/** "26 weeks and 3 days" */
export const getElapsedTimeInfos = (
  { amenorrheaWeeks, start, expectedEnd }: Pregnancy,
  t: TFunction,
) => {
  const weeks = t("COMMON.AMENORRHEA_WEEKS", { count: amenorrheaWeeks })
  const today = getDayText()
  const days = today > expectedEnd ? 0 : getDiff(today, start, "days") % 7
  return days > 0 ? weeks + t("COMMON.AND") + t("COMMON.VALUE.DAY", { count: days }) : weeks
}

export const PregnancyCard = ({ pregnancy }: { pregnancy: Pregnancy }) => {
  const { t } = useTranslation()
  return (
    <FamilyCardUI accentScope="sea">
      <Image
        source={getPregnancyModelPicture(pregnancy.amenorrheaWeeks)}
        size={200}
        style={{ position: "absolute", top: 32, right: 0 }}
      />
      <Stack gap={12} align="flex-start" minHeight={120}>
        <Text font="h2">{t("HOME.HEADER.FAMILY_CARDS.PREGNANCY.TITLE")}</Text>
        <Tag label={getElapsedTimeInfos(pregnancy, t)} />
        <PregnancySize amenorrheaWeeks={pregnancy.amenorrheaWeeks} />
      </Stack>
      <HomeWeek />
      <PregnancyActions amenorrheaWeeks={pregnancy.amenorrheaWeeks} />
      <ToolRow tool={CONTRACTION_TOOL} accent="sea" />
    </FamilyCardUI>
  )
}
