/*
 * Maps each tool id to the component that draws its row. A factory takes the fixed part of a row
 * once, when the module loads, and returns a component; on render `useToolRow` joins that part
 * with the caller's props, translates the texts and makes the press handler. The factories differ
 * in the frame they draw: a plain one, or one for tools that need a child or a pregnancy, which
 * also gets an origin. The `satisfies` check makes a tool id without a row a type error.
 */
import type { ComponentType } from "react"
import { useTranslation } from "react-i18next"

import type { PictogramName } from "@/design/Pictogram/Pictogram"
import type { AccentName } from "@/design/tokens"
import { useAppSelector } from "@/store/hooks"
import { useIsUserMale } from "@/store/slices/user"
import { MODAL_ORIGIN, type ModalOrigin } from "@/trackers/child/NoChildModal"
import { openTool } from "@/trackers/openTool"

import {
  ChildCalendarWidgetRow,
  PregnancyCalendarWidgetRow,
} from "../Calendar/widgets/calendarRows"
import { PREGNANCY_MODAL_ORIGIN, type PregnancyModalOrigin } from "./NoPregnancyModal"
import { TOOL_SCREENS, type ToolId } from "./toolIds"
import { WidgetRow, WidgetRowWithNoChild, WidgetRowWithNoPregnancy } from "./WidgetRow"

interface Row {
  /**
   * Selects the screen in `TOOL_SCREENS`. The text keys don't follow from it: "child-feed" uses
   * those of "MEAL".
   */
  id: ToolId
  /** The keys of its name and of the line below. */
  texts: readonly [name: string, description: string]
  picto: PictogramName
}

type RowProps = {
  accent?: AccentName
  /** Called before the tool opens. */
  onPress?: () => void
  /**
   * Reaches the tool's screen through the default `params`; `BellyRow` passes its own and leaves
   * it out.
   */
  childId?: number
}

/**
 * "SLEEP" gives "TOOLS.HOME.WIDGETS.SLEEP.TITLE" and the same with "DESCRIPTION". `as const` keeps
 * it a pair; without it the result is a `string[]`, which `texts` doesn't accept.
 */
const textsOf = (tool: string) =>
  [`TOOLS.HOME.WIDGETS.${tool}.TITLE`, `TOOLS.HOME.WIDGETS.${tool}.DESCRIPTION`] as const
const namesOf = (catalog: string) => [`${catalog}.NAME`, `${catalog}.DESCRIPTION`] as const

const useToolRow = (
  { id, texts: [name, description], picto }: Row,
  { accent, onPress, childId }: RowProps,
  params: object = { childId },
) => {
  const { t } = useTranslation()
  return {
    accent,
    picto,
    label: t(name),
    description: t(description),
    onPress: () => {
      // Runs before the tool opens, but a promise that it returns isn't awaited.
      onPress?.()
      openTool(TOOL_SCREENS[id], params)
    },
  }
}

/**
 * Has to be called outside of components: a call while rendering would make a new component type
 * each time, and React would remount the row.
 */
const createRow = (row: Row) => (props: RowProps) => <WidgetRow {...useToolRow(row, props)} />

const createChildRow = (origin: ModalOrigin, row: Row) => (props: RowProps) => (
  <WidgetRowWithNoChild {...useToolRow(row, props)} origin={origin} />
)

const createPregnancyRow = (origin: PregnancyModalOrigin, row: Row) => (props: RowProps) => (
  <WidgetRowWithNoPregnancy {...useToolRow(row, props)} origin={origin} />
)

const BELLY: Row = {
  id: "user-belly-images",
  texts: namesOf("BELLY"),
  picto: "Belly",
}
/** Opens on the present month. */
const BellyRow = (props: RowProps) => {
  // Undefined without a pregnancy; the screen then gets the parameter without a value.
  const initialTabIndex = useAppSelector(({ user }) => user.data.pregnancy?.elapsedMonths)
  return <WidgetRow {...useToolRow(BELLY, props, { initialTabIndex })} />
}

/**
 * A component of its own, so that its hooks don't run for a male user, for whom the entry in the
 * map returns null.
 */
const CycleRow = createRow({
  id: "user-fertility",
  texts: textsOf("FERTILITY"),
  picto: "CycleCalendar",
})

/** The row of each tool, by its id. */
export const unfilteredRowWidgets = {
  "child-feed": createChildRow(MODAL_ORIGIN.FEED, {
    id: "child-feed",
    texts: textsOf("MEAL"),
    picto: "BabyBottle",
  }),
  "child-sleep": createChildRow(MODAL_ORIGIN.SLEEP, {
    id: "child-sleep",
    texts: textsOf("SLEEP"),
    picto: "Bed",
  }),
  "child-diaper": createChildRow(MODAL_ORIGIN.DIAPER, {
    id: "child-diaper",
    texts: textsOf("DIAPER"),
    picto: "Diaper",
  }),
  "child-growth": createChildRow(MODAL_ORIGIN.GROWTH, {
    id: "child-growth",
    texts: textsOf("GROWTH"),
    picto: "Graph",
  }),
  "child-diversification": createChildRow(MODAL_ORIGIN.DIVERSIFICATION, {
    id: "child-diversification",
    texts: textsOf("FOOD_DIVERSIFICATION"),
    picto: "Food",
  }),
  "child-calendar": ChildCalendarWidgetRow,
  "user-calendar": PregnancyCalendarWidgetRow,
  "user-fertility": (props: RowProps) => (useIsUserMale() ? null : <CycleRow {...props} />),
  "user-belly-images": BellyRow,
  "user-contraction": createPregnancyRow(PREGNANCY_MODAL_ORIGIN.CONTRACTIONS, {
    id: "user-contraction",
    texts: textsOf("CONTRACTION"),
    picto: "Lightning",
  }),
  "user-weight": createPregnancyRow(PREGNANCY_MODAL_ORIGIN.MY_WEIGHT, {
    id: "user-weight",
    texts: textsOf("MY_WEIGHT"),
    picto: "Graph",
  }),
  "misc-todo-list": createRow({
    id: "misc-todo-list",
    texts: textsOf("TODO"),
    picto: "ListChecked",
  }),
} satisfies Record<ToolId, ComponentType<RowProps>>
