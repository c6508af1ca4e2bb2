/*
 * Combines six content queries, the pregnancy week trackers and the user's data from the store
 * into one list, built by `getStoryItems`. The list is memoized on each of its inputs, so renders
 * for other reasons return the same array. While any of the six queries is loading, the caller
 * gets an empty list instead of a partial one.
 */
import { useMemo } from "react"

import { useFamilyDailyTips } from "@/api/content/dailyTips"
import { useSelectedQuery } from "@/api/content/familySelection"
import { useFeaturedContent } from "@/api/content/featuredContent"
import { useGetCustomFertiTip } from "@/api/content/fertiTips"
import {
  useGetPregnancyWeekContent,
  useGetPregnancyWeekContentTrackers,
} from "@/api/content/pregnancyWeeks"
import { useFamilyWeeklyTips } from "@/api/content/weeklyTips"
import { useCheckIsSeen } from "@/content/seen"
import { clamp } from "@/domain/numbers"
import { useAppSelector } from "@/store/hooks"
import { useSelectCurrentChildren } from "@/store/slices/user"
import { usePregnancyAge } from "@/store/usePregnancyAge"

import { getStoryItems, type HomeStoryItem } from "./storyItems"

/**
 * One shared array, so that the result keeps its identity from render to render while loading.
 */
const NO_STORIES: HomeStoryItem[] = []

/** The home's stories; undefined until all of their queries have succeeded or failed. */
export const useStories = () => {
  const children = useSelectCurrentChildren()
  const firstName = useAppSelector(({ user }) => user.data.firstName ?? "")
  const image = useAppSelector(({ user }) => user.data.image)
  const checkIsSeen = useCheckIsSeen()
  const age = usePregnancyAge()

  const daily = useFamilyDailyTips()
  const weekly = useFamilyWeeklyTips()
  const ferti = useGetCustomFertiTip()
  // Without an age, the falsy value is passed on as it is. Otherwise the week is kept within 2 to
  // 42: week 1 asks for 2, week 43 for 42.
  const week = useGetPregnancyWeekContent(age && clamp(age.amenorrheaWeeks, { min: 2, max: 42 }))
  const { data: seenWeeks } = useGetPregnancyWeekContentTrackers({ enabled: !!age })
  const featured = useFeaturedContent()
  const selected = useSelectedQuery()

  // The trackers aren't waited for: until they arrive `isWeekSeen` is false, and the list is built
  // again if they turn it to true.
  const isLoading = [daily, weekly, ferti, week, featured, selected].some(
    source => source.isLoading,
  )
  // Reduced to a boolean before the memo, so that new tracker data with the same answer for this
  // week doesn't rebuild the list.
  const isWeekSeen = !!week.data && !!seenWeeks?.[week.data.id]
  const stories = useMemo(
    () =>
      getStoryItems({
        daily: daily.data,
        weekly: weekly.data,
        fertiTip: ferti.data,
        week: week.data,
        isWeekSeen,
        featured: featured.data,
        selected: selected.data,
        children,
        user: { firstName, image },
        checkIsSeen,
      }),
    [
      daily.data,
      weekly.data,
      ferti.data,
      week.data,
      isWeekSeen,
      featured.data,
      selected.data,
      children,
      firstName,
      image,
      checkIsSeen,
    ],
  )
  return { data: isLoading ? NO_STORIES : stories, isLoading }
}
