/*
 * Turns the current pregnancy, its age and the fetched recap into a list of at most one item. The
 * age first decides whether a recap is on offer, and that gates the request.
 */
import { useMemo } from "react"

import { usePregnancyWrap } from "@/api/pregnancyWrap"
import { isPregnancy } from "@/domain/user"
import { useSelectCurrentPregnancy } from "@/store/slices/user"
import { usePregnancyAge } from "@/store/usePregnancyAge"

import { checkPregnancyWrapEnabled } from "./useIsWrapOffered"
import { toWrapItem, type WrapItem } from "./wrapItems"

/**
 * One shared array keeps the reference stable, so an empty result doesn't rerun the memos and
 * effects that depend on it.
 */
const NONE: WrapItem[] = []

/** The recaps on offer. Without `enabled` only the cache is read. */
export const useWraps = ({ enabled = false }: { enabled?: boolean } = {}) => {
  const pregnancy = useSelectCurrentPregnancy()
  const amenorrheaWeeks = usePregnancyAge()?.amenorrheaWeeks
  const isOffered = checkPregnancyWrapEnabled(amenorrheaWeeks)
  const { data: wrap, isLoading } = usePregnancyWrap({ enabled: enabled && isOffered })
  // A null `wrap` passes the check against undefined and gives an item in its empty state.
  const data = useMemo(
    () =>
      // Empty until the service has answered.
      isOffered && isPregnancy(pregnancy) && amenorrheaWeeks && wrap !== undefined
        ? [toWrapItem({ pregnancy, amenorrheaWeeks }, wrap)]
        : NONE,
    [isOffered, pregnancy, amenorrheaWeeks, wrap],
  )
  return { data, isLoading }
}
