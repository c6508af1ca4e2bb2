/*
 * Opens the screens of the cycle tool, so that callers need to know neither the navigator nor the
 * names of the routes. Every function goes through goTo, which nests the screen and its params in
 * the journaling navigator.
 */
import type { BaseTemperatureMeasure } from "@/api/cycleTemperatures"
import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK, NAVIGATOR_NAMES } from "@/navigation/routes"

type CycleScreen =
  | "FERTILITY_SCREEN"
  | "FERTILITY_ONBOARDING_SCREEN"
  | "FERTILITY_PARAMETER_SCREEN"
  | "ADD_CYCLE_SCREEN"
  | "ADD_SYMPTOM_SCREEN"
  | "ADD_TEMPERATURE_SCREEN"
  | "DATA_CYCLE_HISTORY_SCREEN"

/**
 * Takes the params as a plain object, so that they match the types in register.ts has to be kept
 * up by hand.
 */
const goTo = (screen: CycleScreen, params?: object) =>
  navigate(NAVIGATOR_NAMES.JOURNALING_NAVIGATOR, { screen: JOURNALING_STACK[screen], params })

export const openFertility = () => goTo("FERTILITY_SCREEN")
export const openOnboarding = () => goTo("FERTILITY_ONBOARDING_SCREEN", { origin: "default" })
export const openCycleSettings = () => goTo("FERTILITY_PARAMETER_SCREEN")
export const openAddCycle = () => goTo("ADD_CYCLE_SCREEN")
/** Opens today's symptoms without a day. */
export const openAddSymptom = (day?: string) => goTo("ADD_SYMPTOM_SCREEN", day ? { day } : {})
/** Corrects a measure, or takes a new one. */
export const openAddTemperature = (measure?: BaseTemperatureMeasure) =>
  goTo("ADD_TEMPERATURE_SCREEN", { measure })
export const openCycleHistory = () => goTo("DATA_CYCLE_HISTORY_SCREEN")
