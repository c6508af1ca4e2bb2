/*
 * Sums up a child's feeding on a card of the home. A breastfeed in progress gets the live card;
 * otherwise the last saved feed is shown with its amount or duration and its date, and without
 * feeds there is no card. A press opens the feeding journal, the add button a new meal of the same
 * type as the last.
 */
import { useTranslation } from "react-i18next"

import { type ChildFeed, readFeeds } from "@/api/childFeeding"
import { getValuesAndUnits } from "@/domain/units"
import { JOURNALING_STACK } from "@/navigation/routes"
import type { HomeCardProps } from "@/navigation/toolRegistry"
import { getDurationLabel } from "@/trackers/chronometers/durations"
import { useHasCurrentBreastfeed } from "@/trackers/chronometers/useBreastfeedTimer"
import { formatDateAdded } from "@/trackers/home/dateAdded"
import { useIsImperial } from "@/trackers/measures/useIsImperial"
import { openTool } from "@/trackers/openTool"

import { ActiveToolCard } from "../Home/ActiveToolCard"
import { FRACTION_DIGITS, FRACTION_DIGITS_IMPERIAL, UNIT } from "./bottle"
import { CurrentFeedCard } from "./CurrentFeedCard"
import { getDurationSeconds } from "./feedTotals"
import { getLastFeed, openAddMeal } from "./navigation"

/**
 * Returns a function instead of a label, because the hooks have to run before it is known whether
 * there is a feed.
 */
const useFeedLabel = () => {
  const { t } = useTranslation("translation", {
    keyPrefix: "HOME.HEADER.FAMILY_CARDS.KID.ACTIVE_TOOLS.MEAL",
  })
  const isImperial = useIsImperial(UNIT)
  return (feed: ChildFeed) => {
    // The total is in seconds but the label takes milliseconds: 600 seconds are passed as 600,000.
    if (feed.type === "BREAST")
      return t("LAST_BREATH", { duration: getDurationLabel(getDurationSeconds(feed) * 1000) })
    // The stored millilitres are converted only for display: 120 mL is shown without decimals, or
    // as 4.1 oz with one.
    const quantity = getValuesAndUnits({
      value: feed.bottleMilliliter,
      unit: UNIT,
      isImperial,
      fractionDigits: isImperial ? FRACTION_DIGITS_IMPERIAL : FRACTION_DIGITS,
    })
    return t("LAST_BOTTLE", { quantity: quantity.join(" ") })
  }
}

const FeedHomeCard = ({ child, lists }: HomeCardProps) => {
  const { t } = useTranslation()
  const getLabel = useFeedLabel()
  const isFeeding = useHasCurrentBreastfeed(child.id)
  const feeds = readFeeds(lists.childFeeding)
  const feed = getLastFeed(feeds)
  // Has to come before the test for a missing feed, or a child's first breastfeed would show no
  // card while it is in progress.
  if (isFeeding) return <CurrentFeedCard child={child} entries={feeds} goBackToHomeTool />
  if (!feed) return null
  // Only formula is orange; a bottle of breast milk shares the lilac of a breastfeed.
  const isFormula = feed.type === "BOTTLE" && !feed.motherMilk
  return (
    <ActiveToolCard
      title={t("HOME.HEADER.FAMILY_CARDS.KID.ACTIVE_TOOLS.MEAL.TITLE")}
      illustration={{
        name: feed.type === "BOTTLE" ? "BabyBottle" : "Breast",
        accent: isFormula ? "mandarin" : "lilac",
      }}
      measureLabel={getLabel(feed)}
      dateLabel={formatDateAdded(feed.date, t)}
      onPress={() => openTool(JOURNALING_STACK.CHILD_FEED_SCREEN, { childId: child.id })}
      onAddPress={() =>
        openAddMeal(child, [], { latestMeasure: feed.type, goBackToHomeTool: true })
      }
    />
  )
}

export default FeedHomeCard
