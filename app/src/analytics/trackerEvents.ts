/*
 * Binds event names to typed functions, so that screens log an event without knowing its name and
 * the compiler checks its details. Most are built once, when the module loads, by eventLogger with
 * the type of the details or by bareEventLogger without one. Two are ordinary functions that pick
 * between two private loggers by the user's choice and pass on the remaining details.
 */
import { CyclePreferencesMode, CyclePreferencesPurpose } from "@/domain/cycle"

import { bareEventLogger, eventLogger } from "./enrichment"
import { FERTILITY, JOURNALING, MISC_EVENTS, WIDGET } from "./events"

// Calendars, appointments, weight and to-do lists

export const logCreateAppointments = eventLogger<{
  type: "child" | "parent"
  reminder: boolean
}>(JOURNALING.APPOINTMENTS.CREATE)

/**
 * Child entries and pregnancy symptoms share this shape, so a field added here becomes part of
 * both events.
 */
type CalendarItem = { name: string; category?: string }
/**
 * This is joined with a day count in both day detail events, so a new place to open a day from has
 * to be added once.
 */
type CalendarOrigin = { from: "tool" | "widget" }

export const logSelectChildCalendar = bareEventLogger(JOURNALING.CHILD_CALENDAR.SELECT)
export const logAddChildCalendarEntry = eventLogger<CalendarItem>(
  JOURNALING.CHILD_CALENDAR.ADD_ENTRY,
)
/**
 * The day count must be given even when there is none: null is accepted, leaving the field out
 * isn't.
 */
export const logSelectChildCalendarDayDetail = eventLogger<
  CalendarOrigin & { daysSinceChildBirth: number | null }
>(JOURNALING.CHILD_CALENDAR.SELECT_DAY_DETAIL)

export const logSelectPregnancyCalendar = bareEventLogger(JOURNALING.PREGNANCY_CALENDAR.SELECT)
export const logAddPregnancyCalendarSymptom = eventLogger<CalendarItem>(
  JOURNALING.PREGNANCY_CALENDAR.ADD_SYMPTOM,
)
/**
 * The same rule holds here, with the days counted from the start of the pregnancy.
 */
export const logSelectPregnancyCalendarDayDetail = eventLogger<
  CalendarOrigin & { daysSincePregnancyStart: number | null }
>(JOURNALING.PREGNANCY_CALENDAR.SELECT_DAY_DETAIL)

export const logAddInitialPregnancyWeight = bareEventLogger(JOURNALING.PREGNANCY_WEIGHT.ADD_INITIAL)
export const logAddPregnancyWeight = bareEventLogger(JOURNALING.PREGNANCY_WEIGHT.ADD)

export const logAddTodoList = bareEventLogger(JOURNALING.TODO.ADD_LIST)
/**
 * The reminder flag is required, so a task without a reminder is logged with false and not with a
 * missing field.
 */
export const logAddTodoTask = eventLogger<{ reminder: boolean }>(JOURNALING.TODO.ADD_TASK)
export const logOpenSuggestedTodo = bareEventLogger(JOURNALING.TODO.OPEN_SUGGESTED)

// Growth: `childMonths` is the age on the day of the measure, `childAge` today's in years

type MeasuredChild = { childMonths: number }
/**
 * The adding events take months and the unavailable ones take years. With separate types and field
 * names, one can't be passed for the other.
 */
type TooOldChild = { childAge: number }

export const logAddChildWeight = eventLogger<MeasuredChild>(JOURNALING.CHILD_GROWTH.ADD_WEIGHT)
export const logAddChildHeight = eventLogger<MeasuredChild>(JOURNALING.CHILD_GROWTH.ADD_HEIGHT)
export const logAddChildCranial = eventLogger<MeasuredChild>(JOURNALING.CHILD_GROWTH.ADD_CRANIAL)
export const logUnavailableChildWeight = eventLogger<TooOldChild>(
  JOURNALING.CHILD_GROWTH.UNAVAILABLE_WEIGHT,
)
export const logUnavailableChildHeight = eventLogger<TooOldChild>(
  JOURNALING.CHILD_GROWTH.UNAVAILABLE_HEIGHT,
)
export const logUnavailableChildCranial = eventLogger<TooOldChild>(
  JOURNALING.CHILD_GROWTH.UNAVAILABLE_CRANIAL,
)

// Belly, sleep, feeds, contractions, diapers

type TimedEntry = { input: "manual" | "timer"; childAgeInMonths?: number }

export const logAddBellyPicture = eventLogger<{ month: number }>(JOURNALING.BELLY.ADD_PICTURE)
export const logAddChildSleepSession = eventLogger<TimedEntry>(JOURNALING.SLEEP.ADD)
/**
 * A feed needs its type besides the way it was entered. The child's age in months may be left out,
 * as for sleep.
 */
export const logAddChildFeedMeasure = eventLogger<TimedEntry & { type: "BOTTLE" | "BREAST" }>(
  JOURNALING.FEED.ADD,
)
export const logAddContraction = bareEventLogger(JOURNALING.CONTRACTIONS.ADD)
export const logAddDiaper = bareEventLogger(JOURNALING.DIAPER.ADD)

// Food introduction and widget cards

type Food = { name: string; foodCategory?: string }

/**
 * The two optional answers can be left out when a food is logged without them; reaction may also
 * be null.
 */
export const logAddFood = eventLogger<
  Food & {
    /** Whether the child reacted with an allergy. */
    allergen?: boolean
    /** How much the child liked it. */
    reaction?: number | string | null
  }
>(JOURNALING.DIVERSIFICATION.ADD)

/**
 * Viewing shares the food's fields and the allergy flag with adding, but takes no reaction.
 */
export const logViewFood = eventLogger<Food & { allergen?: boolean }>(
  JOURNALING.DIVERSIFICATION.VIEW,
)
export const logSearchFood = eventLogger<{ query: string }>(JOURNALING.DIVERSIFICATION.SEARCH)
export const logDismissWidget = eventLogger<{ widget: string }>(JOURNALING.MISC.DISMISS)

// Cycle tracking

type OpenedFrom = { screen?: string }

/**
 * The three onboarding events accept a call with an empty object, since the screen is optional.
 */
export const logStartCycleTrackingOnboarding = eventLogger<OpenedFrom>(FERTILITY.START_ONBOARDING)
export const logEndCycleTrackingOnboardingPreferences = eventLogger<OpenedFrom>(
  FERTILITY.END_ONBOARDING_PREFERENCES,
)
export const logEndCycleTrackingOnboarding = eventLogger<OpenedFrom>(FERTILITY.END_ONBOARDING)
export const logAddFirstCycle = bareEventLogger(FERTILITY.ADD_FIRST_CYCLE)
export const logAddCycle = bareEventLogger(FERTILITY.ADD_CYCLE)
export const logAddCycleSymptom = bareEventLogger(FERTILITY.ADD_CYCLE_SYMPTOM)
export const logAddBaseTemperature = bareEventLogger(FERTILITY.ADD_BASE_TEMPERATURE)

/**
 * A purpose can also be chosen in a bottom sheet, a mode can't, hence two types of origin.
 */
type PurposeOrigin = { from: "bottomSheet" | "onboarding" | "preferences" }
type ModeOrigin = { from: "onboarding" | "preferences" }

/**
 * These four aren't exported: callers go through the two functions below, which keep the choice of
 * event in one place.
 */
const logConceptionPurpose = eventLogger<PurposeOrigin>(FERTILITY.SELECT_PURPOSE_CONCEPTION)
const logTrackingPurpose = eventLogger<PurposeOrigin>(FERTILITY.SELECT_PURPOSE_TRACKING)
const logObservationMode = eventLogger<ModeOrigin>(FERTILITY.SELECT_MODE_OBSERVATION)
const logPredictionMode = eventLogger<ModeOrigin>(FERTILITY.SELECT_MODE_PREDICTION)

/**
 * The purpose decides the event and is taken out of the details: CONCEPTION with from "onboarding"
 * logs the conception event with { from: "onboarding" }. Any other purpose, and a missing one,
 * counts as tracking.
 */
export const logUserSelectedPurpose = ({
  purpose,
  ...origin
}: PurposeOrigin & { purpose?: CyclePreferencesPurpose }) =>
  purpose === CyclePreferencesPurpose.CONCEPTION
    ? logConceptionPurpose(origin)
    : logTrackingPurpose(origin)

/**
 * MANUAL is logged as observation. The other modes, and a missing one, are logged as prediction.
 */
export const logUserSelectedMode = ({
  mode,
  ...origin
}: ModeOrigin & { mode?: CyclePreferencesMode }) =>
  mode === CyclePreferencesMode.MANUAL ? logObservationMode(origin) : logPredictionMode(origin)

// Widgets and screenshots

type HomeScreenWidget = { kind: string; family: string }

/**
 * Adding and deleting take the same two fields, so the events can be matched by kind and family.
 */
export const logWidgetAdd = eventLogger<HomeScreenWidget>(WIDGET.ADD)
export const logWidgetDelete = eventLogger<HomeScreenWidget>(WIDGET.DELETE)
export const logScreenShot = bareEventLogger(MISC_EVENTS.SCREENSHOT)
