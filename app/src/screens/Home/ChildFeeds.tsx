/*
 * Puts the card of the current or last feed above the feeding row of the same child. A press on
 * the card opens the form for a meal, handing over the last bottle and the measure that the card
 * reports.
 */
import { getLastBabyBottle, useChildFeedList } from "@/api/childFeeding"
import { Stack } from "@/design/Stack"
import type { Kid } from "@/domain/user"
import { useNow } from "@/platform/device/clock"

import { CurrentFeedCard } from "../Feeding/CurrentFeedCard"
import { useAddMealRedirection } from "../Feeding/navigation"
import { unfilteredRowWidgets } from "../Tools/rowWidgets"

const MINUTE = 60_000

const FeedRow = unfilteredRowWidgets["child-feed"]

/** The feed in progress or the last one, and the way to the feeding journal. */
const ChildFeeds = ({ child }: { child: Kid }) => {
  // The time moves on by the minute, so a feed dated ahead can become the last one while the card
  // is open.
  const now = useNow(MINUTE)
  // The card takes the first feed dated before now, which is the latest one only as long as this
  // list runs from newest to oldest.
  const { data: feeds } = useChildFeedList(child)
  const openAddMeal = useAddMealRedirection()
  return (
    <Stack gap={8}>
      <CurrentFeedCard
        selectedChild={child}
        lastFeed={feeds.find(({ date }) => date < now)}
        onPress={latestMeasure =>
          openAddMeal({
            childId: child.id,
            lastMeasure: getLastBabyBottle(feeds),
            latestMeasure,
            goBackToHomeTool: true,
          })
        }
      />
      <FeedRow childId={child.id} accent="mandarin" />
    </Stack>
  )
}

export default ChildFeeds
