/*
 * Fetches the recommendations for all personas in one search and derives three views from it: a
 * summary per persona, a row of highlights and the full list for one child or the pregnancy. The
 * hooks share the answer through the same query key, made of the persona ids. The summary and the
 * full list can start the request; the highlights only read what is there. Each view is memoised,
 * since it is computed from a possibly long list of hits.
 */
import { useMemo, useRef } from "react"

import { useIsReferenceDataPending, useOrderedCategories } from "@/api/content/categories"
import { defaultAttributesToRetrieve } from "@/api/content/contentSearch"
import { useFederatedSearch } from "@/api/content/explorerSearch"
import { type Persona, usePersonas } from "@/api/content/personas"
import { useViewedContent } from "@/api/content/viewedContent"
import type { ExploreIndex } from "@/domain/contentKinds"

import { getCollections } from "./collections"
import {
  formatRecommendations,
  getRecommendationsForAgeLevel,
  type RecommendedHit,
  summarizeRecommendations,
} from "./recommendations"

/**
 * Multiplied by the number of personas for the limit of the shared request: two personas allow
 * 2000 hits. The limit covers the answer as a whole, so it doesn't guarantee each persona its
 * share.
 */
const MOST_PER_PERSONA = 1000
/**
 * Requested on top of the default attributes of each index; the Set below removes those named
 * twice.
 */
const ATTRIBUTES = ["ageLevelIds", "categoryIds", "subAgeMonth", "randomOrder"]

/** One request for the whole family. All recommendations are picked from its answer. */
const useExploreRecommendations = (personas: readonly Persona[], { enabled = true } = {}) => {
  // The ids serve as cache key, as age filter and as a guard: without personas the request stays
  // disabled. Their order is part of the key, so the same personas in another order count as
  // another query.
  const ids = personas.map(({ id }) => id)
  const collections = getCollections("all")
  return useFederatedSearch<RecommendedHit>({
    queryKey: ["recommendations", ...ids.map(String)],
    enabled: enabled && ids.length > 0,
    ageLevel: ids,
    collections,
    attributesToRetrieve: Object.fromEntries(
      collections.map(index => [
        index,
        [...new Set([...(defaultAttributesToRetrieve[index] ?? []), ...ATTRIBUTES])],
      ]),
    ),
    limit: MOST_PER_PERSONA * ids.length,
    additionalFilter: "excludeFromSelected != true ",
  })
}

export const useRecommendationsSummary = () => {
  const personas = usePersonas({ withNext: false })
  const orderedCategories = useOrderedCategories()
  const isLibraryPending = useIsReferenceDataPending()
  const viewed = useViewedContent()
  const { data: answer, isPending, isError, refetch } = useExploreRecommendations(personas)
  const trackers = viewed.data
  // Stays empty until the search, the viewed content and the reference data are all there, so no
  // summary is built from half of the input.
  const data = useMemo(
    () =>
      answer && trackers && !isLibraryPending
        ? summarizeRecommendations(personas, {
            hits: answer.hits,
            trackers,
            orderedCategories: orderedCategories ?? [],
          })
        : [],
    [answer, trackers, isLibraryPending, orderedCategories, personas],
  )
  // A disabled query stays pending, so without personas the search must not count as waiting or
  // the loading state would never end.
  const isWaiting = (personas.length > 0 && isPending) || (viewed.isPending && !viewed.isError)
  // Personas with nothing to recommend are dropped. An error of the search ends the loading state
  // at once, even if other data is still on its way.
  return {
    data: useMemo(() => data.filter(({ count }) => count > 0), [data]),
    isLoading: !isError && (isLibraryPending || isWaiting),
    isError,
    refetch,
  }
}

/** Cards that are still on their way. */
export const LOADING = { isLoading: true } as const

interface SelectedForYouOptions {
  collections: ExploreIndex[]
  /** Set on the page of a theme or an age. */
  filter?: { type: "category" | "ageLevel"; id: number }
}

/** Uses what the explore tab has loaded; doesn't load anything itself. */
export const useSelectedForYou = ({ collections, filter }: SelectedForYouOptions) => {
  // These personas must be the same as in the other hooks, or the query key would differ and the
  // loaded answer wouldn't be found.
  const personas = usePersonas({ withNext: false })
  const orderedCategories = useOrderedCategories()
  const { data: newestTrackers } = useViewedContent()
  // An item that was opened stays in the row while the screen is open.
  const firstTrackers = useRef(newestTrackers)
  // Fills the ref once if the viewed content wasn't there on the first render. Later versions are
  // ignored, as the ref is no longer empty.
  firstTrackers.current ??= newestTrackers
  const trackers = firstTrackers.current
  const { data: answer, isFetching } = useExploreRecommendations(personas, { enabled: false })
  // Callers may pass a new array on each render. The joined text compares by value, so the memo
  // below recalculates only when the collections really differ.
  const wanted = collections.join()

  return useMemo(() => {
    // The result is either the LOADING object or an array. LOADING is given only while a fetch is
    // running; with no answer and no fetch the row is simply empty.
    if (!answer && isFetching) return LOADING
    if (!answer || !trackers || !personas.length) return []
    // The page of an age replaces the ages of the family: a filter with id 3 gives ageLevels [3]
    // and no limit by sub-age. The page of a category keeps the family's ages and adds the
    // category.
    const isAge = filter?.type === "ageLevel"
    return formatRecommendations({
      hits: answer.hits,
      trackers,
      orderedCategories: orderedCategories ?? [],
      ageLevels: isAge ? [filter.id] : personas.map(({ id }) => id),
      subAges: isAge ? undefined : personas.flatMap(({ subAges }) => subAges),
      collections: wanted.split(","),
      categories: filter?.type === "category" ? [filter.id] : undefined,
    }).highlights
  }, [answer, isFetching, trackers, personas, orderedCategories, wanted, filter?.type, filter?.id])
}

/** All that is recommended for a child, or for the pregnancy. */
export const useFullRecommendations = (childId?: number) => {
  const personas = usePersonas({ withNext: false })
  const orderedCategories = useOrderedCategories()
  const { data: answer, ...search } = useExploreRecommendations(personas)
  // Compared with undefined, so that a child with id 0 isn't taken for the pregnancy. If no
  // persona matches, the list is empty.
  const persona = personas.find(({ kids, pregnancy }) =>
    childId === undefined ? pregnancy : kids.includes(childId),
  )
  const data = useMemo(
    () =>
      answer && persona
        ? getRecommendationsForAgeLevel({
            hits: answer.hits,
            ageLevels: [persona.id],
            orderedCategories: orderedCategories ?? [],
          })
        : [],
    [answer, persona, orderedCategories],
  )
  // Replaces the pending flag of the spread search, which would stay true for a user without
  // personas.
  return { ...search, isPending: search.isPending && personas.length > 0, data }
}
