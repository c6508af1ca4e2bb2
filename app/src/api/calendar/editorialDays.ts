/*
 * Turns editorial texts, whose days are numbers relative to a birth or a pregnancy's start, into
 * texts with calendar dates. Both kinds of document are read by query and brought to one shape
 * with a first and a last day before they are cached. The two exported hooks then place those
 * cached texts for one child or for the current pregnancy, and isWithin tells whether a placed
 * text covers a day.
 */
import { useMemo } from "react"

import { addDays } from "@/domain/calendarDays"
import { type EmptyRecord, isPregnancy, type Kid, type Pregnancy } from "@/domain/user"
import { useSelectCurrentPregnancy } from "@/store/slices/user"

import { formatDocs, getMany, signedIn } from "../content/collections"
import type { AuthorDocument, Relations } from "../content/contentDocuments"
import { formatPayloadAuthorToAuthor, getPopulated } from "../content/contentFormatters"
import { useAuthenticatedQuery } from "../http/authenticatedQuery"

/** Whom a text is for: its days are counted from the child's birth or the pregnancy's start. */
type Audience = "children" | "pregnancy"

interface SuggestionDocument {
  id: number
  title?: string | null
  /** Markdown. */
  description?: string | null
  type: Audience
  start?: number | null
  end?: number | null
  authors?: Relations<AuthorDocument>
}

interface KeyMomentDocument {
  id: number
  title: string
  /** Markdown. */
  content?: string | null
  context: Audience
  daysFromStart: number
}

const formatSuggestion = ({
  authors,
  title,
  description,
  start,
  end,
  ...rest
}: SuggestionDocument) => {
  // Only the first author is used. Without one, author stays undefined.
  const author = getPopulated(authors?.[0])
  return {
    ...rest,
    title: title ?? "",
    description: description ?? "",
    firstDay: start ?? 0,
    lastDay: end ?? 0,
    author: author && formatPayloadAuthorToAuthor(author),
  }
}

/**
 * Takes the shape of a suggestion, so that the same function can place both. A key moment lasts
 * one day, hence the equal first and last day.
 */
const formatKeyMoment = ({ context, content, daysFromStart, ...rest }: KeyMomentDocument) => ({
  ...rest,
  type: context,
  content: content ?? "",
  firstDay: daysFromStart,
  lastDay: daysFromStart,
})

/** Where a text stands in one person's calendar: days, "YYYY-MM-DD", both included. */
export type Placed<Text> = Omit<Text, "firstDay" | "lastDay" | "type"> & {
  start: string
  end: string
}

export type AppointmentSuggestion = Placed<ReturnType<typeof formatSuggestion>>
export type KeyMoment = Placed<ReturnType<typeof formatKeyMoment>>

interface Offsets {
  type: Audience
  firstDay: number
  lastDay: number
}

/**
 * Drops the texts for the other audience, and all of them while the origin is unknown; texts that
 * aren't loaded yet count as none. With the origin 2030-01-01, a text from day 0 to day 6 runs
 * from 2030-01-01 to 2030-01-07.
 */
const place = <Text extends Offsets>(
  texts: readonly Text[] = [],
  audience: Audience,
  origin: string | undefined,
): Placed<Text>[] =>
  texts.flatMap(({ type, firstDay, lastDay, ...text }) =>
    origin && type === audience
      ? [{ ...text, start: addDays(origin, firstDay), end: addDays(origin, lastDay) }]
      : [],
  )

export const placeForChild = <Text extends Offsets>(
  texts: readonly Text[] | undefined,
  child: Pick<Kid, "birthDay">,
) => place(texts, "children", child.birthDay)

/**
 * An empty record has no start to count from, so it gets an empty list.
 */
export const placeForPregnancy = <Text extends Offsets>(
  texts: readonly Text[] | undefined,
  pregnancy: Pregnancy | EmptyRecord,
) => place(texts, "pregnancy", isPregnancy(pregnancy) ? pregnancy.start : undefined)

const readSuggestions = getMany<SuggestionDocument>("appointment-suggestion")
const readKeyMoments = getMany<KeyMomentDocument>("key-moment")

const useSuggestions = (enabled: boolean) =>
  useAuthenticatedQuery({
    queryKey: ["appointmentSuggestions", "get"],
    // Formatted here and not while rendering, so the cached objects stay the same between renders
    // and the memos below keep their results.
    queryFn: async context =>
      formatDocs(await readSuggestions(signedIn(context)), formatSuggestion),
    enabled,
  }).data?.docs

const useKeyMoments = (enabled: boolean) =>
  useAuthenticatedQuery({
    queryKey: ["keyMoments", "get"],
    queryFn: async context => formatDocs(await readKeyMoments(signedIn(context)), formatKeyMoment),
    enabled,
  }).data?.docs

/** The editorial texts for the days of a child. */
export const useChildEditorialDays = (child: Kid) => {
  const suggestions = useSuggestions(true)
  const keyMoments = useKeyMoments(true)
  return useMemo(
    () => ({
      suggestions: placeForChild(suggestions, child),
      keyMoments: placeForChild(keyMoments, child),
    }),
    [suggestions, keyMoments, child],
  )
}

export const usePregnancyEditorialDays = () => {
  const pregnancy = useSelectCurrentPregnancy()
  // Without an active pregnancy neither query is enabled. They share their keys with the child's
  // hook, so texts read for one serve the other too.
  const isActive = !!pregnancy.active
  const suggestions = useSuggestions(isActive)
  const keyMoments = useKeyMoments(isActive)
  return useMemo(
    () => ({
      suggestions: placeForPregnancy(suggestions, pregnancy),
      keyMoments: placeForPregnancy(keyMoments, pregnancy),
    }),
    [suggestions, keyMoments, pregnancy],
  )
}

export type EditorialDays = ReturnType<typeof usePregnancyEditorialDays>

/**
 * Comparing as text works because "YYYY-MM-DD" sorts like the dates themselves. Both ends count,
 * so a text with equal start and end still matches its one day.
 */
export const isWithin = ({ start, end }: { start: string; end: string }, day: string) =>
  start <= day && day <= end
