import { remoteConfig } from "@/store/slices/remoteConfig"
import { usePregnancyAge } from "@/store/usePregnancyAge"

/** Earlier weeks of amenorrhea are before the pregnancy. */
const FIRST_WEEK = 3

export const checkPregnancyWrapEnabled = (amenorrheaWeeks = 0) =>
  amenorrheaWeeks >= FIRST_WEEK && remoteConfig().getValue("enablePregnancyWrap").asBoolean()

/** Whether the home shows a recap, or tells when there will be one. */
export const useIsWrapOffered = () => checkPregnancyWrapEnabled(usePregnancyAge()?.amenorrheaWeeks)
