/*
 * Picks what to show about feeding right now: a breastfeed whose time is held by the chronometers,
 * else the last saved feed if it is recent, else nothing. The chronometers are read through hooks
 * by the child's id, the saved feeds come in as `entries`. A press on either card goes through
 * `openAddMeal` with the type of feed that the card shows.
 */
import { useTranslation } from "react-i18next"

import type { ChildFeed } from "@/api/childFeeding"
import { Text } from "@/design/Text"
import { localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { useNow } from "@/platform/device/clock"
import {
  useHasCurrentBreastfeed,
  useIsRunningBreastfeed,
} from "@/trackers/chronometers/useBreastfeedTimer"
import { CurrentEntryCard } from "@/trackers/home/CurrentEntryCard"

import { BreastfeedTimeText } from "./BreastfeedTimeText"
import { type AddMealParams, getLastFeed, openAddMeal } from "./navigation"

const MINUTE = 60_000
/**
 * In milliseconds, like the dates of feeds: two days are 172,800,000.
 */
const OLDEST_LAST_FEED = 2 * 24 * 60 * MINUTE

const LastMeasure = ({ feed, onPress }: { feed: ChildFeed; onPress: () => void }) => {
  const { t } = useTranslation()
  const say = (text: string) => t(`JOURNALING.FEED.LAST_MEASURE.${text}`)
  const isBottle = feed.type === "BOTTLE"
  return (
    <CurrentEntryCard
      pictogram={
        isBottle ? { name: "BabyBottle", accent: "mandarin" } : { name: "Breast", accent: "lilac" }
      }
      label={say(isBottle ? "BABY_BOTTLE" : "BREASTFEED")}
      icon="add_circle_fill"
      iconLabel={t("TOOLS.HOME.ACTIONS.ADD")}
      onPress={onPress}
    >
      <Text font="bodyMdBold">{localDate(feed.date).fromNow()}</Text>
    </CurrentEntryCard>
  )
}

const ActiveSession = ({ childId, onPress }: { childId: number; onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <CurrentEntryCard
      pictogram={{ name: "Breast" }}
      label={t("JOURNALING.FEED.ACTIVE_SESSION")}
      icon="chevron_right"
      onPress={onPress}
    >
      <BreastfeedTimeText childId={childId} />
    </CurrentEntryCard>
  )
}

interface CurrentFeedCardProps extends Pick<AddMealParams, "goBackToHomeTool"> {
  child: Kid
  entries: readonly ChildFeed[]
}

/** The breastfeed in progress, or else the last feed if it is recent. A press adds the next one. */
export const CurrentFeedCard = ({ child, entries, goBackToHomeTool }: CurrentFeedCardProps) => {
  const now = useNow(MINUTE)
  const isRunning = useIsRunningBreastfeed(child.id)
  const holdsTime = useHasCurrentBreastfeed(child.id)
  // The card shown decides the type: "BREAST" for the session, the last feed's own type otherwise.
  const add = (latestMeasure: ChildFeed["type"]) =>
    openAddMeal(child, entries, { latestMeasure, goBackToHomeTool })

  // Comes first, so that held time wins over a saved feed, however recent that one is.
  if (holdsTime) return <ActiveSession childId={child.id} onPress={() => add("BREAST")} />
  const lastFeed = getLastFeed(entries)
  // The limit itself still counts: a feed from exactly 48 hours ago is shown, one a millisecond
  // older isn't. Without a last feed, the result is falsy and the card stays away.
  const isRecent = lastFeed && now - lastFeed.date <= OLDEST_LAST_FEED
  return isRecent && !isRunning ? (
    <LastMeasure feed={lastFeed} onPress={() => add(lastFeed.type)} />
  ) : null
}
