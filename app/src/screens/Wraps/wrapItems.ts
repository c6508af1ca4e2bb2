import type { PregnancyWrap } from "@/api/pregnancyWrap"
import type { Pregnancy } from "@/domain/user"
import {
  PREGNANCY_WRAP_EMPTY_STATE_STORY_COUNT,
  PREGNANCY_WRAP_STORY_COUNT,
} from "@/store/slices/remoteConfig"

const PREGNANCY_WRAP = "pregnancy-wrap"

export type WrapContent =
  | { type: "active"; wrap: PregnancyWrap; weekNumber: number }
  | { type: "empty-state"; weekNumber: number }

/** A recap on the home: its card and its stories. */
export interface WrapItem {
  renderId: string
  type: string
  target: { type: "pregnancy" }
  numberOfRelatedStories: number
  /** The id under which the recap is stored as seen. Without a recap, it changes every week. */
  seenId: string | number
  content: WrapContent
}

interface CurrentPregnancy {
  pregnancy: Pick<Pregnancy, "id">
  amenorrheaWeeks: number
}

/** `wrap` is null while the service has none. */
export const toWrapItem = (
  { pregnancy, amenorrheaWeeks }: CurrentPregnancy,
  wrap: PregnancyWrap | null,
): WrapItem => {
  const lastWeek = amenorrheaWeeks - 1
  return {
    renderId: PREGNANCY_WRAP,
    type: PREGNANCY_WRAP,
    target: { type: "pregnancy" },
    ...(wrap
      ? {
          numberOfRelatedStories: PREGNANCY_WRAP_STORY_COUNT,
          seenId: wrap.id,
          content: { type: "active", wrap, weekNumber: wrap.weekNumber ?? lastWeek },
        }
      : {
          numberOfRelatedStories: PREGNANCY_WRAP_EMPTY_STATE_STORY_COUNT,
          seenId: `${pregnancy.id}-${lastWeek}`,
          content: { type: "empty-state", weekNumber: lastWeek },
        }),
  }
}

export const countStories = (items: readonly WrapItem[]) =>
  items.reduce((count, { numberOfRelatedStories }) => count + numberOfRelatedStories, 0)

/** The index of an item's first story, counted over all items. */
export const getStoryStartIndexForCard = (items: readonly WrapItem[], index: number) =>
  countStories(items.slice(0, index))

/** Like `getStoryStartIndexForCard`, for the first item of a type; undefined if there is none. */
export const getStoryStartIndex = (items: readonly WrapItem[], type?: string) => {
  const index = items.findIndex(item => item.type === type)
  return index < 0 ? undefined : getStoryStartIndexForCard(items, index)
}
