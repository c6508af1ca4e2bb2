import type { ContractionSession } from "@/domain/contractions"

import type { BellyImage } from "./bellyImages"
import type { ChildFeedEntry } from "./childFeeding"
import type { StoredMeasure } from "./childGrowth"
import type { ChildSleepEntry } from "./childSleep"
import type { DiaperEntry } from "./diapers"
import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { httpGet } from "./http/mainClient"
import { TOOLS_QUERY_KEY } from "./records/toolsCache"
import type { FoodMeasure } from "./tastings"
import type { TodoList } from "./todo"
import type { StoredWeight } from "./userWeights"

/** A child's newest records, in no order; its measures and tastings are all of them. */
export interface ChildTools {
  childFeeding: ChildFeedEntry[]
  childSleep: ChildSleepEntry[]
  diaperTracker: DiaperEntry[]
  childWeight: StoredMeasure[]
  childHeight: StoredMeasure[]
  childCranialPerimeter: StoredMeasure[]
  childFoodDiversification: FoodMeasure[]
}

export interface FamilyTools {
  bellyImages: BellyImage[]
  appUserWeight: StoredWeight[]
  contractionsSession: ContractionSession[]
  todoList: { count: number; data: TodoList[] }
}

/** What a tool can show: the family's records, and those of the child that is chosen. */
export type ToolLists = Partial<ChildTools & FamilyTools>

export interface HomeTools {
  /** By the child's id. */
  children: Record<string, Partial<ChildTools>>
  family: Partial<FamilyTools>
}

export const getHomeTools = () => httpGet<HomeTools>({ url: "/apifo/tools/home" })

/** What all tools show of the family, in one request. The writes of the trackers keep it right. */
export const useGetHomeTools = () =>
  useAuthenticatedQuery({
    queryKey: TOOLS_QUERY_KEY.home,
    queryFn: getHomeTools,
    select: ({ data }) => data,
  })
