import { memo } from "react"
import { useTranslation } from "react-i18next"

import type { Bottle, Breastfeed, ChildFeed } from "@/api/childFeeding"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"
import { getValuesAndUnits } from "@/domain/units"
import { HistoryCardUI, type HistoryCardUIProps } from "@/trackers/home/HistoryCardUI"
import { MeasureText } from "@/trackers/measures/MeasureText"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { FRACTION_DIGITS, FRACTION_DIGITS_IMPERIAL, UNIT } from "./bottle"
import { getDurationSeconds } from "./feedTotals"
import type { FeedHistoryItem } from "./getHistoryData"

type Frame = Pick<
  HistoryCardUIProps,
  "displayedDate" | "comment" | "timeSinceLatestMeasure" | "onPress"
>

const formatTime = (time: number) => localDate(time).format("HH[h]mm")

const BabyBottleHistoryCard = ({ feed, ...frame }: Frame & { feed: Bottle }) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.FEED.MEAL.BABY_BOTTLE.MILK_TYPE",
  })
  const isImperial = useIsImperial(UNIT)
  const milk = t(feed.motherMilk ? "BREAST_MILK" : "ARTIFICIAL_MILK")
  const measure = {
    value: feed.bottleMilliliter,
    unit: UNIT,
    fractionDigits: isImperial ? FRACTION_DIGITS_IMPERIAL : FRACTION_DIGITS,
  } as const
  return (
    <HistoryCardUI
      {...frame}
      pictogram={{ name: "BabyBottle", accent: feed.motherMilk ? "lilac" : "mandarin" }}
      time={formatTime(feed.date)}
      measureLabel={`${getValuesAndUnits({ ...measure, isImperial }).join(" ")}, ${milk}`}
    >
      <MeasureText {...measure} font="bodyLgBold" unitFont="bodySm" />
      <Text font="bodySm" align="center">
        {milk}
      </Text>
    </HistoryCardUI>
  )
}

const BreastfeedHistoryCard = ({ feed, ...frame }: Frame & { feed: Breastfeed }) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.HISTORY.VALUES" })
  const end = feed.date + getDurationSeconds(feed) * 1000
  const sides = [
    { letter: t("RIGHT"), seconds: feed.rightBreastDurationSecond },
    { letter: t("LEFT"), seconds: feed.leftBreastDurationSecond },
  ].map(({ letter, seconds }) => ({ letter, duration: `${Math.round(seconds / 60)}min` }))
  return (
    <HistoryCardUI
      {...frame}
      pictogram={{ name: "Breast" }}
      time={`${formatTime(feed.date)} - ${formatTime(end)}`}
      measureLabel={sides.map(({ letter, duration }) => letter + duration).join(", ")}
    >
      {sides.map(({ letter, duration }) => (
        <Text key={letter}>
          {letter}
          <Text font="bodyMdBold">{duration}</Text>
        </Text>
      ))}
    </HistoryCardUI>
  )
}

type HistoryCardProps = Omit<FeedHistoryItem, "day"> & {
  /** Makes the card a button. */
  onPress?: (feed: ChildFeed) => void
}

/** One feed of the history. */
export const HistoryCard = memo(
  ({ measure, timeSinceLatestMeasure, onPress }: HistoryCardProps) => {
    const frame = {
      displayedDate: capitalize(localDate(measure.date).format("ddd D MMM YYYY")),
      comment: measure.comment,
      timeSinceLatestMeasure,
      onPress: onPress && (() => onPress(measure)),
    }
    return measure.type === "BREAST" ? (
      <BreastfeedHistoryCard {...frame} feed={measure} />
    ) : (
      <BabyBottleHistoryCard {...frame} feed={measure} />
    )
  },
)
