import * as Application from "expo-application"
import Constants from "expo-constants"
import { getCalendars, getLocales, useCalendars, useLocales } from "expo-localization"

/** The version name, such as "1.6.0". */
export const appVersion =
  Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? ""

export const buildNumber = Application.nativeBuildVersion ?? "0"

export type DeviceLocale = ReturnType<typeof getLocales>[number]

/** The first preferred locale: `regionCode` such as "FR", `languageTag` such as "fr-FR". */
export const getDeviceLocale = () => getLocales()[0]
export const useDeviceLocale = () => useLocales()[0]

/** The first calendar: `timeZone`, `firstWeekday` (1 is Sunday) and `uses24hourClock`. */
export const getDeviceCalendar = () => getCalendars()[0]
export const useDeviceCalendar = () => useCalendars()[0]
