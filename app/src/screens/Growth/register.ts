/*
 * Makes the growth tool known to the app as a side effect of being imported: it types the params
 * of the growth screens, registers a loader for each of them and hands a Tool description to
 * registerTool. Screens, home cards and onboarding steps sit behind dynamic imports, so loading
 * this module doesn't load them. The description reads its dates from the weight, height and
 * cranial lists, together for the tool as a whole and singly for each home card.
 */
import type { ChildGrowthMeasure } from "@/api/childGrowth"
import type { Kid } from "@/domain/user"
import { inTools } from "@/navigation/destinations"
import { late } from "@/navigation/late"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { registerTool, type Shortcut, type Tool } from "@/navigation/toolRegistry"
import type { DisplayedChart } from "./growthKinds"
import type { AddMeasureParams } from "./navigation"

/**
 * Declaration merging adds these entries to the shared RouteParams interface. They must stay in
 * step with the helpers that open the screens.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.KID_GROWTH_SCREEN]: { initialTab: DisplayedChart }
    [JOURNALING_STACK.KID_GROWTH_HISTORY_SCREEN]: { displayedChart: DisplayedChart }
    [JOURNALING_STACK.CHILD_GROWTH_REDIRECTION_SCREEN]: { target: DisplayedChart }
    [JOURNALING_STACK.ADD_MEASURE_SCREEN]: AddMeasureParams
    [JOURNALING_STACK.EDIT_MEASURE_SCREEN]: { target: DisplayedChart; measure: ChildGrowthMeasure }
  }
}

registerScreens({
  [JOURNALING_STACK.KID_GROWTH_SCREEN]: () => import("./KidGrowthScreen"),
  [JOURNALING_STACK.KID_GROWTH_HISTORY_SCREEN]: () => import("./KidGrowthHistoryScreen"),
  [JOURNALING_STACK.CHILD_GROWTH_REDIRECTION_SCREEN]: () =>
    import("./ChildGrowthRedirectionScreen"),
  [JOURNALING_STACK.ADD_MEASURE_SCREEN]: () => import("./AddMeasureScreen"),
  [JOURNALING_STACK.EDIT_MEASURE_SCREEN]: () => import("./EditMeasureScreen"),
})

const NAMES = "TOOLS.HOME.WIDGETS.GROWTH.NAV"

/**
 * The target serves twice, as the subType and as the param that tells the redirection screen which
 * chart is meant. The name is completed to a full key: "WEIGHT" gives
 * "TOOLS.HOME.WIDGETS.GROWTH.NAV.WEIGHT".
 */
const createShortcut = (target: DisplayedChart, name: string): Shortcut<Kid> => ({
  subType: target,
  name: `${NAMES}.${name}`,
  getForm: selectedChild =>
    inTools(JOURNALING_STACK.CHILD_GROWTH_REDIRECTION_SCREEN, { target, selectedChild }),
})

export const GROWTH_TOOL: Tool = {
  id: "child-growth",
  screen: JOURNALING_STACK.KID_GROWTH_SCREEN,
  linkNames: ["kidGrowth"],
  tab: "children",
  place: 5,
  pictogram: "Graph",
  name: "TOOLS.HOME.WIDGETS.GROWTH.TITLE",
  description: "TOOLS.HOME.WIDGETS.GROWTH.DESCRIPTION",
  needs: { member: "child", text: "GROWTH", next: "tool" },
  // A missing list counts as empty, and the result isn't sorted by date: two weights and one
  // height give three dates, the weights first.
  getDates: ({ childWeight, childHeight, childCranialPerimeter }) =>
    [childWeight, childHeight, childCranialPerimeter].flatMap(
      measures => measures?.map(({ date }) => date) ?? [],
    ),
  daysInUse: 180,
  editorNames: ["child-weight", "child-height"],
  onboardingSteps: {
    featureToolsChildGrowthWeight: async () => (await import("./onboardingSteps")).AddWeightStep,
    featureToolsChildGrowthHeight: async () => (await import("./onboardingSteps")).AddHeightStep,
    featureToolsChildGrowthCranial: async () => (await import("./onboardingSteps")).AddCranialStep,
  },
  shortcuts: {
    child: {
      place: 4,
      list: [
        createShortcut("weight", "WEIGHT"),
        createShortcut("height", "HEIGHT"),
        createShortcut("cranial", "CRANIAL"),
      ],
    },
  },
  journal: {
    place: 4,
    homeCards: [
      {
        id: "weight",
        Card: late(async () => (await import("./growthHomeCards")).WeightHomeCard),
        // ChildDays prefers a card's own getDates to that of the tool, so weights alone don't
        // bring up the height card. A missing list stays undefined here.
        getDates: ({ childWeight }) => childWeight?.map(({ date }) => date),
      },
      {
        id: "height",
        Card: late(async () => (await import("./growthHomeCards")).HeightHomeCard),
        getDates: ({ childHeight }) => childHeight?.map(({ date }) => date),
      },
      {
        id: "cranial",
        Card: late(async () => (await import("./growthHomeCards")).CranialHomeCard),
        getDates: ({ childCranialPerimeter }) => childCranialPerimeter?.map(({ date }) => date),
      },
    ],
  },
  parts: { card: async () => (await import("./growthTool")).growthCard },
}

registerTool(GROWTH_TOOL)
