/*
 * Fills the card of a child with its tools, its week and its actions. ChildTools reads the entry
 * lists of the home tools, and useActiveTools turns these and the running timers in the store into
 * an ordered list of cards. What came back decides between placeholders, the state of the loading,
 * suggestions and a row of cards.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"

import { type ToolLists, useGetHomeTools } from "@/api/homeTools"
import { Loaded } from "@/design/Loaded"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Stack } from "@/design/Stack"
import { borderRadius, DEVICE_CONSTANTS } from "@/design/tokens"
import { type DateInput, localDate } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { getJournals, isInUse } from "@/navigation/toolRegistry"
import { useAppSelector } from "@/store/hooks"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import HomeWeek from "../Calendar/widgets/HomeWeek"
import { ChildActions } from "../ChildMonths/homeParts"
import { CardRow } from "./CardRow"
import { CardSection } from "./CardSection"
import { ToolSuggestionList } from "./ToolSuggestionList"

/**
 * On a window 390 wide, FULL_WIDTH is 326 and WIDTH 294. A card and its gap then take 302, which
 * leaves 24 of the full width to the next card.
 */
const GAP = 8
/** Inside the card. */
const FULL_WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH - 64
/** Lets the next card show at the edge. */
const WIDTH = FULL_WIDTH - 32
/** Of a title with a line below it. */
const HEIGHT = 72

/**
 * One shared object, because a new one on each render would defeat the useMemo that depends on
 * lists.
 */
const NOTHING: ToolLists = {}

/**
 * Keeps entries dated ahead from marking a tool as in use.
 */
const isPast = (date: DateInput) => localDate(date).valueOf() <= Date.now()

/** The cards of the tools that are in use for a child; what is being timed stands first. */
const useActiveTools = ({ id }: Kid, lists: ToolLists) => {
  const today = useRefreshEveryDay()
  const cards = getJournals().flatMap(({ tool, homeCards = [] }) =>
    homeCards.map(card => ({ ...card, tool })),
  )
  // The ids are joined to a string because strings compare by value. A new array from each run of
  // the selector would count as a change on every store update.
  const runningIds = useAppSelector(state =>
    cards
      .filter(({ isRunning }) => isRunning?.(state, id))
      .map(card => card.id)
      .join(),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tools don't change, but the day does
  return useMemo(() => {
    const isTimed = (card: { id: string }) => runningIds.split(",").includes(card.id)
    // A timed card stays whatever its dates say. For the others, the card's own getDates goes
    // before that of its tool. In the sort, a timed card after an untimed one gives 1 - 0 = 1 and
    // moves ahead, while equal cards keep their order.
    return cards
      .filter(
        card =>
          isTimed(card) ||
          isInUse(card.tool, (card.getDates ?? card.tool.getDates)?.(lists)?.filter(isPast)),
      )
      .sort((one, other) => Number(isTimed(other)) - Number(isTimed(one)))
  }, [lists, runningIds, today])
}

const ChildTools = ({ child }: { child: Kid }) => {
  const { t } = useTranslation("translation", { keyPrefix: "HOME.HEADER.FAMILY_CARDS.KID" })
  const reading = useGetHomeTools()
  const { data, isLoading, failureCount } = reading
  const lists = data?.children[child.id] ?? NOTHING
  const tools = useActiveTools(child, lists)

  // Placeholders stand only during the first attempt. Once an attempt has failed, the branches
  // below take over even if loading goes on.
  if (isLoading && !failureCount)
    return (
      <Stack gap={GAP} overflow="hidden">
        <PlaceholderLine width={60} height={16} />
        <Stack.Row gap={GAP}>
          {[0, 1].map(place => (
            <PlaceholderLine
              key={place}
              width={WIDTH}
              height={HEIGHT}
              style={{ borderRadius: borderRadius.md }}
            />
          ))}
        </Stack.Row>
      </Stack>
    )
  // Timers come from the store, so a running tool can have its card without any data. Only when
  // there is neither does the state of the loading show.
  if (!tools.length && !data) return <Loaded isSmall reading={reading} />
  if (!tools.length)
    return (
      <CardSection label={t("SUGGESTION")}>
        <ToolSuggestionList childId={child.id} />
      </CardSection>
    )
  // A single card has no neighbour to hint at and takes the full width.
  const width = tools.length > 1 ? WIDTH : FULL_WIDTH
  return (
    <CardSection label={t("ACTIVE_TOOLS.TITLE", { count: tools.length })}>
      <CardRow
        // What has come to stand first is seen.
        key={tools.map(({ id }) => id).join()}
        data={tools}
        getKey={({ id }) => id}
        width={width}
        gap={GAP}
        renderItem={({ Card }) => (
          <Stack minHeight={HEIGHT} radius="md" color="primary" justify="center">
            <Card child={child} lists={lists} />
          </Stack>
        )}
      />
    </CardSection>
  )
}

/** What a child's card shows below its name: the latest entries, the days around today. */
export const ChildDays = ({ child }: { child: Kid }) => (
  <>
    <Stack grow justify="center">
      <ChildTools child={child} />
    </Stack>
    <HomeWeek child={child} />
    <ChildActions child={child} />
  </>
)
