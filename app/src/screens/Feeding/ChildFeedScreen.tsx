import { useMemo } from "react"

import { getLastBabyBottle, useChildFeedList } from "@/api/childFeeding"
import { getDayText } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useNow } from "@/platform/device/clock"
import { ContentRecommendationCard } from "@/trackers/home/ContentRecommendation/ContentRecommendationCard"
import { HistorySection } from "@/trackers/home/HistorySection"
import { TrackerHome } from "@/trackers/home/TrackerHome"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

import { NoChild } from "../shared/NoChild"
import { useScreenChild } from "../shared/useScreenChild"
import { MODAL_ORIGIN } from "../Tools/NoChildModal"
import { UNIT } from "./bottle"
import { CurrentFeedCard } from "./CurrentFeedCard"
import { getFeedSummaryData } from "./getFeedSummaryData"
import { getHistoryData } from "./getHistoryData"
import { HistoryCard } from "./HistoryCard"
import { type AddMealParams, goToEditFeedMeasure, useAddMealRedirection } from "./navigation"
import { StatisticsSection } from "./StatisticsSection"
import { SummarySection } from "./SummarySection"
import { WeekCalendarSection } from "./WeekCalendarSection"

const MINUTE = 60_000
const COVER = require("@/resources/images/info_cover_breast.webp")

interface ChildFeedDetailScreenProps {
  selectedChild: Kid
  childList: readonly Kid[]
  onSelectChild: (child: Kid) => void
}

const ChildFeedDetailScreen = ({
  selectedChild,
  childList,
  onSelectChild,
}: ChildFeedDetailScreenProps) => {
  const { data: feeds, isLoading, handleDisplayEarlier } = useChildFeedList(selectedChild)
  const isImperial = useIsImperial(UNIT)
  const openAddMeal = useAddMealRedirection()

  const summary = useMemo(() => getFeedSummaryData(feeds, isImperial), [feeds, isImperial])
  const history = useMemo(() => getHistoryData(feeds), [feeds])
  const lastFeed = feeds.find(({ date }) => date < Date.now())

  const addMeal = (wanted?: Pick<AddMealParams, "latestMeasure" | "date">) =>
    openAddMeal({
      childId: selectedChild.id,
      lastMeasure: getLastBabyBottle(feeds),
      latestMeasure: lastFeed?.type,
      ...wanted,
    })

  return (
    <TrackerHome
      texts="JOURNALING.FEED"
      cover={COVER}
      isLoading={isLoading}
      onAdd={() => addMeal()}
      addButtonId="addChildFeedButton"
    >
      <CurrentFeedCard
        selectedChild={selectedChild}
        lastFeed={lastFeed}
        onPress={latestMeasure => addMeal({ latestMeasure })}
      />
      <WeekCalendarSection
        data={feeds}
        selectedChild={selectedChild}
        childList={childList}
        onSelectedKidChange={onSelectChild}
        onDisplayEarlier={handleDisplayEarlier}
        onEmptyTilePress={date => addMeal({ date })}
      />
      <ContentRecommendationCard type="meal" />
      <SummarySection data={summary} />
      <StatisticsSection selectedChild={selectedChild} />
      <HistorySection
        texts="JOURNALING.FEED"
        childName={selectedChild.firstName}
        days={history}
        renderItem={({ measure, timeSinceLatestMeasure }) => (
          <HistoryCard
            key={measure.id}
            measure={measure}
            timeSinceLatestMeasure={timeSinceLatestMeasure}
            onPress={goToEditFeedMeasure}
          />
        )}
        onSeeAll={() =>
          navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, {
            screen: JOURNALING_STACK.CHILD_FEED_HISTORY_SCREEN,
            params: { selectedChild },
          })
        }
        onAdd={() => addMeal()}
      />
    </TrackerHome>
  )
}

/** The feeding journal. */
const ChildFeedScreen = () => {
  const { childId } = useScreenParams<{ childId: number }>()
  const { child, childList, selectChild } = useScreenChild(childId)
  const now = useNow(MINUTE)
  if (!child) return <NoChild origin={MODAL_ORIGIN.FEED} />
  return (
    <ChildFeedDetailScreen
      // Left open overnight, it begins the new day afresh.
      key={`${child.id} ${getDayText(now)}`}
      selectedChild={child}
      childList={childList}
      onSelectChild={selectChild}
    />
  )
}

export default ChildFeedScreen
