/*
 * Shows the programmes as a horizontal row of cards that snaps from one to the next. The fetched
 * list is joined with the user's children, pregnancy and followed therapies from the store, which
 * gives every card a status of paid, available or unavailable. Until the reading counts as read,
 * one card with the loader takes the row's place.
 */
import { useMemo } from "react"
import { FlatList } from "react-native"

import { type TherapyProgram, type TherapyStatus, useTherapyList } from "@/api/therapies"
import { Card } from "@/design/Card"
import { getReadState, Loaded } from "@/design/Loaded"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import {
  useSelectCurrentChildren,
  useSelectCurrentPregnancy,
  useSelectCurrentTherapies,
} from "@/store/slices/user"

import { checkTherapyMatchPersona, type Family } from "../../shared/therapyMatching"
import { TherapyCard } from "./TherapyCard"

const { WINDOW_WIDTH } = DEVICE_CONSTANTS
/**
 * Leaves the list's padding of 16 on each side: 358 in a window 390 wide.
 */
const WIDE = WINDOW_WIDTH - 32
/**
 * Narrow enough for the next card to show: 257.4 in a window 390 wide.
 */
const NARROW = WINDOW_WIDTH * 0.66
/**
 * Goes into the spacing and the snap interval alike, so that a swipe stops where a card starts.
 */
const GAP = 16

const usePrograms = (programs?: readonly TherapyProgram[]) => {
  const children = useSelectCurrentChildren()
  const pregnancy = useSelectCurrentPregnancy()
  const followed = useSelectCurrentTherapies()
  return useMemo(() => {
    const family = { children, pregnancy } as Family
    const getStatus = (program: TherapyProgram): TherapyStatus => {
      // Tested first, so a followed programme stays paid even if it no longer matches the family.
      if (followed.some(({ therapySlug }) => therapySlug === program.slug)) return "paid"
      return checkTherapyMatchPersona(program, family) ? "available" : "unavailable"
    }
    return (programs ?? []).map(program => ({ ...program, status: getStatus(program) }))
  }, [programs, children, pregnancy, followed])
}

/** The programmes side by side. */
export const TherapyList = () => {
  const reading = useTherapyList()
  const programs = usePrograms(reading.data)
  if (getReadState(reading) !== "read")
    return (
      <Card color="subtle" height={340} marginHorizontal={16}>
        <Loaded reading={reading} />
      </Card>
    )
  const width = programs.length > 1 ? NARROW : WIDE
  return (
    <FlatList
      horizontal
      data={programs}
      keyExtractor={({ slug }) => slug}
      renderItem={({ item }) => <TherapyCard.Memo therapy={item} style={{ width }} />}
      snapToInterval={width + GAP}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ gap: GAP, paddingHorizontal: 16 }}
      style={{ flexGrow: 0 }}
    />
  )
}
