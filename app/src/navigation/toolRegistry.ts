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
 * Components that other screens show of a tool, loaded with those screens. The screen that shows a
 * part declares its type here, as `screens/Tools/toolCard.tsx` does.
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
  /** Unique within the child's card: "weight". */
  id: string
  Card: ComponentType<HomeCardProps>
  /** Given when the card shows only some of the tool's entries. */
  getDates?: GetDates
  /** Whether something is being timed for the child: the card then stands first. */
  isRunning?: (state: RootState, childId: number) => boolean
}

/** Returns the dates of a tool's entries, in any order. */
type GetDates = (lists: ToolLists) => readonly string[] | null | undefined

/** The child and the day that a tool is opened for. */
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
  /** Never change it: it is stored with dismissed cards and sent with events. */
  id: string
  /** The route of its first screen. */
  screen: ToolRoute
  /** The parameters for `screen`, when it needs more than the child. */
  getParams?: (user: AppUser, target: ToolTarget) => ParamsOf<ToolRoute>
  /** The last part of links to the tool, and the subtype of its notifications. */
  linkNames?: readonly string[]

  /** The tab that holds it, and its place there. */
  tab: ToolTab
  place: number
  pictogram: PictogramName
  /** The keys of its texts. */
  name: string
  description: string
  /** Logs that the tool was opened from a list. */
  logOpening?: () => void
  /** Not offered to men. */
  isForWomen?: boolean
  /**
   * Given when it belongs to a pregnancy. After a loss it stands under all tools and opens without
   * questions; on the tools tab it shows never, or only as a card with something recent.
   */
  afterLoss?: "hidden" | "whileInUse"

  /** A child or pregnancy that has to be there first: users without one are invited to add it. */
  needs?: {
    member: "child" | "pregnancy"
    /** The part of JOURNALING.MODAL that explains why. */
    text: string
    /** What opens once the child or pregnancy was added; when absent, the app goes back. */
    next?: "tool" | "toolOfNewChild"
  }
  /** The tool counts as used for `daysInUse` days after the newest of these dates. */
  getDates?: GetDates
  daysInUse?: number
  /** The names by which editors recommend the tool in texts. */
  editorNames?: readonly string[]
  /** Steps of the onboarding that add a first entry, by the names that questionnaires use. */
  onboardingSteps?: Record<string, () => Promise<ComponentType<{ onNext: () => void }>>>
  /** Set when the tool holds a child's entries, which the home and the calendar show. */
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

/** All tools, by id. */
const tools = new Map<string, Tool>()
const parts = new Map<unknown, unknown>()

/** Adds a tool to the tools tab and everything else that lists tools. */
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

/** The tools that hold a child's entries, in the home's order. */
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

/** Undefined before the part is loaded, and for a tool without it. */
export const getToolPart = <Name extends keyof ToolParts>(tool: Tool, name: Name) =>
  parts.get(tool.parts?.[name]) as ToolParts[Name] | undefined

/** Whether the tool's newest entry is recent enough. */
export const isInUse = ({ daysInUse = 0 }: Tool, dates?: readonly DateInput[] | null) =>
  !!dates?.some(date => localDate().diff(localDate(date), "day") <= daysInUse)
