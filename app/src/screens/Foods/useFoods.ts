import { useMemo } from "react"

import { useSearchFoodDiversification } from "@/api/foods"
import { useFoodDiversificationList } from "@/api/tastings"
import { joinReadings } from "@/design/Loaded"
import type { Kid } from "@/domain/user"

import { enrichFood } from "./foodLists"

/** The foods that match a text, or all, with what the child has tasted of them. */
export const useFoods = (child: Kid | undefined, query?: string) => {
  const catalogue = useSearchFoodDiversification({ query })
  const list = useFoodDiversificationList(child)
  const foods = catalogue.data
  const tastings = list.data
  const reading = joinReadings(catalogue, list)
  return {
    /** The query for the foods alone. */
    catalogue,
    reading,
    isSearching: catalogue.isFetching,
    /** The query for the tastings alone. */
    tastingList: list,
    tastings,
    foods: useMemo(() => enrichFood(foods ?? [], tastings), [foods, tastings]),
  }
}

export type Foods = ReturnType<typeof useFoods>
