/*
 * Lays out one week of the pregnancy: pictures, title, measures and text. WeekContent gets the
 * loaded week and leaves out the parts that have no content. The comparison picture depends on the
 * week and on the user's choice, which SizePictures reads from a hook rather than from props.
 */
import { useTranslation } from "react-i18next"

import type { PregnancyWeekContent } from "@/api/content/pregnancyWeeks"
import { ReadingText } from "@/content/reading/ReadingText"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import {
  getPregnancyWeekComparisonToDisplay,
  getSizeComparison,
  usePregnancyWeekComparison,
} from "./weekComparison"

/**
 * On a window 412 wide this gives (412 - 48) / 2 = 182.
 */
const BABY_SIZE = (DEVICE_CONSTANTS.WINDOW_WIDTH - 48) / 2
/**
 * Two thirds of the baby's size, rounded to a whole number: 182 gives 121.33, so 121.
 */
const COMPARISON_SIZE = Math.round((BABY_SIZE * 2) / 3)

/** The baby beside a fruit or an animal of its size. */
const SizePictures = ({ week }: { week: PregnancyWeekContent }) => {
  const { comparison } = usePregnancyWeekComparison()
  const { amenorrheaWeek: amenorrheaWeeks } = week
  // The user's choice is not used directly. It is first resolved for this week, and the outcome
  // selects the description and the picture.
  const { description, picture } = getSizeComparison(
    week,
    getPregnancyWeekComparisonToDisplay({ amenorrheaWeeks, comparison }),
  )
  // The pictures are hidden from screen readers, so the description has to carry the comparison.
  // If one picture is missing, the other is centred alone.
  return (
    <Stack gap={8}>
      <Stack.Row align="center" justify="center" gap={16}>
        {week.baby?.url && (
          <Image source={week.baby.url} size={BABY_SIZE} contentFit="contain" aria-hidden />
        )}
        {picture?.url && (
          <Image source={picture.url} size={COMPARISON_SIZE} contentFit="contain" aria-hidden />
        )}
      </Stack.Row>
      {description ? (
        <Text font="bodySm" color="secondary" align="center">
          {description}
        </Text>
      ) : null}
    </Stack>
  )
}

/**
 * Null, undefined and an empty string show nothing, so no label stands without its value.
 */
const Measure = ({ label, value }: { label: string; value?: string | null }) =>
  value ? (
    <Text font="bodyMdBold">
      {label}
      <Text>{value}</Text>
    </Text>
  ) : null

const Measures = ({ height, weight }: Pick<PregnancyWeekContent, "height" | "weight">) => {
  const { t } = useTranslation("translation", { keyPrefix: "PREGNANCY_PROGRESSION" })
  // Without this, an empty stack would still take up a gap in the column of WeekContent.
  if (!height && !weight) return null
  return (
    <Stack gap={4}>
      <Measure label={t("HEIGHT")} value={height} />
      <Measure label={t("WEIGHT")} value={weight} />
    </Stack>
  )
}

/** The size of the baby in a week, and its development. */
export const WeekContent = ({ week }: { week: PregnancyWeekContent }) => (
  <Stack gap={24}>
    <SizePictures week={week} />
    {week.title ? (
      <Text font="h1" role="heading">
        {week.title}
      </Text>
    ) : null}
    <Measures {...week} />
    {week.content ? <ReadingText content={week.content} /> : null}
  </Stack>
)
