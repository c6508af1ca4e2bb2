import { useEffect, useMemo } from "react"

import { localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"

import { createChildRecords, createQueryKeys } from "./records/createRecords"

export const FOOD_DIVERSIFICATION_SCORE = {
  DISLIKED: "disliked",
  NEUTRAL: "neutral",
  LIKED: "liked",
  LOVED: "loved",
} as const
export type FoodScore = (typeof FOOD_DIVERSIFICATION_SCORE)[keyof typeof FOOD_DIVERSIFICATION_SCORE]

/** One tasting of one food by one child. */
export interface FoodMeasure {
  id: number
  foodId: number
  childId: number
  date: string
  /** The same as `date`. */
  day: string
  score: FoodScore | null
  allergicReaction: boolean
}

const THREE_YEARS = 1095 * 24 * 60 * 60 * 1000

const tastings = createChildRecords<FoodMeasure>({
  queryKeys: createQueryKeys("childFoodDiversification"),
  baseUrl: "/apifo/child-food-diversification",
  paginationKey: "date",
  toolsField: "childFoodDiversification",
  listPageDuration: THREE_YEARS,
})

export const {
  useCreateEntity: useFoodDiversificationCreate,
  useEditEntity: useFoodDiversificationEdit,
  useDeleteEntity: useFoodDiversificationDelete,
  addEntityToCache: foodDiversificationAddToCache,
  deleteEntityFromCache: foodDeleteFromCache,
} = tastings

/** Of two tastings on one day the later noted one is the newer. */
export const sortTastings = (list: readonly FoodMeasure[]) =>
  [...list].sort((one, other) => other.date.localeCompare(one.date) || other.id - one.id)

/**
 * All that a child has tasted since it was born, newest first. It counts as read once all of it is:
 * a reaction may stand anywhere.
 */
export const useFoodDiversificationList = (child: Kid | undefined, enabled = true) => {
  const list = tastings.useEntityList(child, enabled)
  const { data, handleDisplayEarlier, hasNextPage, isFetchNextPageError } = list
  const birthDay = child?.birthDay
  // biome-ignore lint/correctness/useExhaustiveDependencies: once asked, the list goes on by itself; after a failure it waits
  useEffect(() => {
    if (birthDay) handleDisplayEarlier(localDate(birthDay))
  }, [birthDay])
  return {
    ...list,
    data: useMemo(() => sortTastings(data), [data]),
    isLoading: list.isLoading || (hasNextPage && !isFetchNextPageError),
    isLoadingError: list.isLoadingError || (hasNextPage && isFetchNextPageError),
    refetch: () => void (hasNextPage ? list.fetchNextPage() : list.refetch()),
  }
}
