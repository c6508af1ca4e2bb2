/*
 * Registers the child and pregnancy calendars with the navigation: the params of their routes, the
 * loaders of their screens, and a description of each as a tool. Importing the module is enough,
 * since the registering calls run at its top level. Screens, onboarding steps and cards sit behind
 * dynamic imports, so their code is loaded when a loader is called and not along with this module.
 */
import { logSelectChildCalendar, logSelectPregnancyCalendar } from "@/analytics/trackerEvents"
import { isBaby } from "@/domain/user"
import { inTools } from "@/navigation/destinations"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerScreens } from "@/navigation/screenRegistry"
import { loadToolParts, registerTool, type Tool } from "@/navigation/toolRegistry"

/**
 * Adds to the `RouteParams` interface by declaration merging. It affects types only; the screens
 * themselves are tied to their routes by `registerScreens` below.
 */
declare module "@/navigation/routeParams" {
  interface RouteParams {
    [JOURNALING_STACK.CHILD_CALENDAR]: { initialDay: string }
    [JOURNALING_STACK.PREGNANCY_CALENDAR]: { initialDay: string }
    [JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN]: { day: string }
    [JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN]: { date: string }
  }
}

/** It shows the entries of all tools at once. */
const loadChildCalendar = async () => {
  // Both loads run side by side, and the screen is handed over once the tool parts are there too.
  // If either fails, the whole load fails.
  const [screen] = await Promise.all([
    import("./child/ChildCalendarScreen"),
    loadToolParts("calendar"),
  ])
  // Only the screen module is returned; the result of `loadToolParts` is dropped, as it is awaited
  // just for being loaded.
  return screen
}

registerScreens({
  [JOURNALING_STACK.CHILD_CALENDAR]: loadChildCalendar,
  [JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN]: () => import("./child/AddChildCareEntryScreen"),
  // Needs no `loadToolParts`, unlike the child calendar, so the plain import will do.
  [JOURNALING_STACK.PREGNANCY_CALENDAR]: () => import("./pregnancy/PregnancyCalendarScreen"),
  [JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN]: () =>
    import("./pregnancy/AddPregnancySymptomScreen"),
})

export const CHILD_CALENDAR_TOOL: Tool = {
  id: "child-calendar",
  screen: JOURNALING_STACK.CHILD_CALENDAR,
  // Passes the target on whole, whereas the pregnancy calendar below picks `initialDay` from it.
  getParams: (_, target) => target,
  linkNames: ["calendar", "childCalendar"],
  tab: "children",
  place: 6,
  pictogram: "Calendar",
  name: "CHILD_CALENDAR.NAME",
  description: "CHILD_CALENDAR.DESCRIPTION",
  logOpening: logSelectChildCalendar,
  needs: { member: "child", text: "CALENDAR", next: "toolOfNewChild" },
  editorNames: ["calendar", "childCalendar", "rdv"],
  onboardingSteps: {
    // The import gives a module, so the component has to be taken out of it by name.
    addChildCareEntryScreen: async () =>
      (await import("./onboardingSteps")).AddChildCareEntryOnboarding,
  },
  shortcuts: {
    child: {
      place: 5,
      list: [
        {
          subType: "symptoms",
          pictogram: "Target",
          name: "CHILD_CALENDAR.FEATURES.SYMPTOMS",
          isOffered: isBaby,
          // The child's id is called `childId` for this form but `targetChildId` for the
          // appointment form below. Mixing them up would leave the form without its child.
          getForm: ({ id }) =>
            inTools(JOURNALING_STACK.ADD_CHILD_CARE_ENTRY_SCREEN, { childId: id }),
        },
        {
          subType: "appointments",
          name: "CHILD_CALENDAR.FEATURES.APPOINTMENTS",
          isOffered: isBaby,
          getForm: ({ id }) =>
            inTools(JOURNALING_STACK.APPOINTMENT_FORM_SCREEN, { targetChildId: id }),
        },
      ],
    },
  },
  parts: { card: async () => (await import("./widgets/childCalendarTool")).childCalendarCard },
}

export const PREGNANCY_CALENDAR_TOOL: Tool = {
  id: "user-calendar",
  screen: JOURNALING_STACK.PREGNANCY_CALENDAR,
  // Other fields of the target are left behind here and don't reach the params.
  getParams: (_, { initialDay }) => ({ initialDay }),
  linkNames: ["pregnancyCalendar"],
  tab: "health",
  place: 1,
  pictogram: "Calendar",
  name: "PREGNANCY_CALENDAR.NAME",
  description: "PREGNANCY_CALENDAR.DESCRIPTION",
  logOpening: logSelectPregnancyCalendar,
  afterLoss: "whileInUse",
  daysInUse: 180,
  editorNames: ["pregnancyCalendar"],
  onboardingSteps: {
    addPregnancySymptomScreen: async () =>
      (await import("./onboardingSteps")).AddPregnancySymptomScreenOnboarding,
  },
  shortcuts: {
    pregnancy: {
      place: 1,
      list: [
        {
          subType: "symptoms",
          pictogram: "Target",
          name: "PREGNANCY_CALENDAR.FEATURES.SYMPTOMS",
          getForm: () => inTools(JOURNALING_STACK.ADD_PREGNANCY_SYMPTOM_SCREEN, {}),
        },
        {
          subType: "appointments",
          name: "PREGNANCY_CALENDAR.FEATURES.APPOINTMENTS",
          // The form is the same as for a child's appointment. `userAppointmentOnly` takes the
          // place of the child's id.
          getForm: () =>
            inTools(JOURNALING_STACK.APPOINTMENT_FORM_SCREEN, { userAppointmentOnly: true }),
        },
      ],
    },
  },
  parts: {
    card: async () => (await import("./widgets/pregnancyCalendarTool")).pregnancyCalendarCard,
  },
}

// Runs once, when the module is first imported.
registerTool(CHILD_CALENDAR_TOOL)
registerTool(PREGNANCY_CALENDAR_TOOL)
