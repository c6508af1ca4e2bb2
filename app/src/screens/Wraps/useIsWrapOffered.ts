import { remoteConfig } from "@/store/slices/remoteConfig"
import { usePregnancyAge } from "@/store/usePregnancyAge"

/** The first weeks of amenorrhea lie before the pregnancy. */
const FIRST_WEEK = 3

export const checkPregnancyWrapEnabled = (amenorrheaWeeks = 0) =>
  amenorrheaWeeks >= FIRST_WEEK && remoteConfig().getValue("enablePregnancyWrap").asBoolean()

/** Whether the home has a recap to offer, or will have one. */
export const useIsWrapOffered = () => checkPregnancyWrapEnabled(usePregnancyAge()?.amenorrheaWeeks)
