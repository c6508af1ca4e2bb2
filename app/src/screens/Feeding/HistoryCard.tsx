/*
 * Draws one feed of the history, as a card for a bottle or for a breastfeed. `HistoryCard` looks
 * at the type of the measure and passes it on as `feed`, already narrowed to its kind. Both cards
 * fill the same `HistoryCardUI` and give it a `measureLabel` that puts their values into one
 * string.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"

import type { Bottle, Breastfeed, ChildFeed } from "@/api/childFeeding"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import { getValuesAndUnits } from "@/domain/units"
import { HistoryCardUI } from "@/trackers/home/HistoryCardUI"
import { MeasureText } from "@/trackers/measures/MeasureText"
import { useIsImperial } from "@/trackers/measures/useIsImperial"
import type { HistoryCardProps } from "@/trackers/tracker"

import { FRACTION_DIGITS, FRACTION_DIGITS_IMPERIAL, UNIT } from "./bottle"
import { getDurationSeconds } from "./feedTotals"

/**
 * The card's common props stay together, so that they can be spread into `HistoryCardUI`
 * untouched.
 */
type FeedCardProps<Feed> = HistoryCardProps<ChildFeed> & { feed: Feed }

/**
 * The brackets keep the "h" as a letter, so five past two in the afternoon gives "14h05".
 */
const formatTime = (time: number) => localDate(time).format("HH[h]mm")

const BabyBottleHistoryCard = ({ feed, ...card }: FeedCardProps<Bottle>) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "JOURNALING.FEED.MEAL.BABY_BOTTLE.MILK_TYPE",
  })
  const isImperial = useIsImperial(UNIT)
  const milk = t(feed.motherMilk ? "BREAST_MILK" : "ARTIFICIAL_MILK")
  // Shared by the label and the visible text, so that both round alike.
  const measure = {
    value: feed.bottleMilliliter,
    unit: UNIT,
    fractionDigits: isImperial ? FRACTION_DIGITS_IMPERIAL : FRACTION_DIGITS,
  } as const
  return (
    <HistoryCardUI
      {...card}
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

const BreastfeedHistoryCard = ({ feed, ...card }: FeedCardProps<Breastfeed>) => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.FEED.HISTORY.VALUES" })
  const minutes = useTranslation().t("COMMON.UNIT.MINUTE")
  // The end isn't stored. It is the start in milliseconds plus both sides in seconds: 23:55 and
  // 600 seconds give "23h55 - 00h05".
  const end = feed.date + getDurationSeconds(feed) * 1000
  // Each side is rounded to whole minutes by itself: 90 seconds show as 2, 29 seconds as 0. The
  // letters are also the React keys below, so the two translations must differ.
  const sides = [
    { letter: t("RIGHT"), seconds: feed.rightBreastDurationSecond },
    { letter: t("LEFT"), seconds: feed.leftBreastDurationSecond },
  ].map(({ letter, seconds }) => ({ letter, duration: `${Math.round(seconds / 60)}${minutes}` }))
  return (
    <HistoryCardUI
      {...card}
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

/**
 * `memo` skips the render while the props are the same by reference, so a changed feed has to
 * arrive as a new object.
 */
export const HistoryCard = memo((card: HistoryCardProps<ChildFeed>) =>
  card.measure.type === "BREAST" ? (
    <BreastfeedHistoryCard {...card} feed={card.measure} />
  ) : (
    <BabyBottleHistoryCard {...card} feed={card.measure} />
  ),
)
