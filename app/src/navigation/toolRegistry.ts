import type { ComponentType } from "react"

import type { ToolLists } from "@/api/homeTools"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import { type DateInput, localDate } from "@/domain/dates"
import type { AppUser, Kid, Pregnancy } from "@/domain/user"
import type { RootState } from "@/store/store"

import type { Destination } from "./destinations"
import type { ParamsOf, ToolRoute } from "./routeParams"

export type ToolTab = "health" | "children" | "daily"

/**
 * What other screens show of a tool and load with themselves. The screen that shows a part declares its
 * type here, as `screens/Tools/toolCard.tsx` does.
 */
// biome-ignore lint/suspicious/noEmptyInterface: each screen adds its own
export interface ToolParts {}

export interface HomeCardProps {
  child: Kid
  /** What the home has read of the child. */
  lists: ToolLists
}

/** A small card on the home's card of a child: the latest entry, and the "+" that adds the next. */
export interface HomeCard {
  /** Told apart by it: "weight". */
  id: string
  Card: ComponentType<HomeCardProps>
  /** Given when the card shows only some of the tool's entries. */
  getDates?: GetDates
  /** Whether something is being timed for the child: the card then stands first. */
  isRunning?: (state: RootState, childId: number) => boolean
}

/** The dates of a tool's entries, in any order, from what the tools tab and the home have read. */
type GetDates = (lists: ToolLists) => readonly string[] | null | undefined

/** For what a tool is opened. */
export interface ToolTarget {
  childId?: number
  /** "YYYY-MM-DD" */
  initialDay?: string
}

/** Whose events can be tracked from the home's sheet of shortcuts. */
export interface ShortcutOwners {
  /** The user, who may still have to set the tracking of her cycle up. */
  cycle: { isSetUp: boolean }
  pregnancy: Pregnancy
  child: Kid
}

/** One thing that a tool tracks: a small tile that leads straight to its form. */
export interface Shortcut<Owner> {
  /** Sent with events: "weight". Absent where the tool tracks one thing. */
  subType?: string
  /** The tool's own when absent, as its name. */
  pictogram?: PictogramName
  name?: string
  /** Given when not everybody gets it. */
  isOffered?: (owner: Owner) => boolean
  getForm: (owner: Owner) => Destination
}

/** All that the app knows of a tool. Its family's `register.ts` holds it. */
export interface Tool {
  /** Stored with dismissed cards and sent with events: it never changes. */
  id: string
  /** The route on which it begins. */
  screen: ToolRoute
  /** The parameters of `screen`, where they aren't just the child. */
  getParams?: (user: AppUser, target: ToolTarget) => ParamsOf<ToolRoute>
  /** The last part of the links to it, which is the subtype of its notifications, too. */
  linkNames?: readonly string[]

  /** The tab that holds it, and its place there. */
  tab: ToolTab
  place: number
  pictogram: PictogramName
  /** The keys of its texts. */
  name: string
  description: string
  /** Tells analytics that a line in a list has opened it. */
  logOpening?: () => void
  /** It isn't offered to men. */
  isForWomen?: boolean
  /**
   * Given when it belongs to a pregnancy. After a loss it stands under all tools and opens without
   * questions; on the tools tab it shows never, or only as a card with something recent.
   */
  afterLoss?: "hidden" | "whileInUse"

  /** Who has to be there before it can be used: a user without is offered to add one. */
  needs?: {
    member: "child" | "pregnancy"
    /** Names the text in JOURNALING.MODAL that says what for. */
    text: string
    /** Where the user goes on once the child or pregnancy is there: back when absent. */
    next?: "tool" | "toolOfNewChild"
  }
  /** With `daysInUse`: a tool counts as used for so many days after its newest entry. */
  getDates?: GetDates
  daysInUse?: number
  /** What editors call it in the tools that they recommend with a text. */
  editorNames?: readonly string[]
  /** The first entry as a step of the onboarding, by the names that questionnaires give the steps. */
  onboardingSteps?: Record<string, () => Promise<ComponentType<{ onNext: () => void }>>>
  /** Given when it holds entries of a child, which the home and the calendar show beside others. */
  journal?: {
    /** Its place among the journals. */
    place: number
    homeCards?: readonly HomeCard[]
  }
  /** By whose events they track. */
  shortcuts?: {
    [Owner in keyof ShortcutOwners]?: {
      /** The tool's place among the owner's. */
      place: number
      list: readonly Shortcut<ShortcutOwners[Owner]>[]
    }
  }
  parts?: { [Name in keyof ToolParts]?: () => Promise<ToolParts[Name]> }
}

/** By their ids. */
const tools = new Map<string, Tool>()
const parts = new Map<unknown, unknown>()

/** Adds a tool to the app: to the tools tab, and to all else that lists tools. */
export const registerTool = (tool: Tool) => {
  tools.set(tool.id, tool)
}

export const getTools = () => [...tools.values()]

export const findToolByLink = (name: string) =>
  getTools().find(({ linkNames }) => linkNames?.includes(name))

export const getToolsOfTab = (tab: ToolTab) =>
  getTools()
    .filter(tool => tool.tab === tab)
    .sort((one, other) => one.place - other.place)

/** The tools with entries of a child. */
export const getJournals = () =>
  getTools()
    .flatMap(tool => (tool.journal ? [{ tool, ...tool.journal }] : []))
    .sort((one, other) => one.place - other.place)

/** What can be tracked for a member of the family, each with its tool. */
export const getShortcuts = <Type extends keyof ShortcutOwners>(
  type: Type,
  owner: ShortcutOwners[Type],
) =>
  getTools()
    .flatMap(tool => {
      const group = tool.shortcuts?.[type]
      return group ? [{ tool, ...group }] : []
    })
    .sort((one, other) => one.place - other.place)
    .flatMap(({ tool, list }) =>
      list
        .filter(({ isOffered }) => isOffered?.(owner) ?? true)
        .map(shortcut => ({ tool, shortcut })),
    )

/** Loads a part of every tool, for a screen that draws them together. */
export const loadToolParts = async (name: keyof ToolParts) => {
  await Promise.all(
    getTools().map(async tool => {
      const load = tool.parts?.[name]
      if (load && !parts.has(load)) parts.set(load, await load())
    }),
  )
}

/** Nothing before it is loaded, and for a tool without it. */
export const getToolPart = <Name extends keyof ToolParts>(tool: Tool, name: Name) =>
  parts.get(tool.parts?.[name]) as ToolParts[Name] | undefined

/** Whether a tool counts as used: one of its entries is recent enough. */
export const isInUse = ({ daysInUse = 0 }: Tool, dates?: readonly DateInput[] | null) =>
  !!dates?.some(date => localDate().diff(localDate(date), "day") <= daysInUse)
