import { useSyncExternalStore } from "react"
import { version } from "../../../package.json"

export const appVersion = version

export const buildNumber = "0"

const REGION = /-([A-Z]{2})$/

// A browser may name only a language: its most likely region is then added.
const readLocale = () => {
  const languageTag = navigator.language
  const [, region] = languageTag.match(REGION) ?? []
  const regionCode = region ?? new Intl.Locale(languageTag).maximize().region ?? null
  return { languageTag, regionCode }
}

export type DeviceLocale = ReturnType<typeof readLocale>

let locale: DeviceLocale | undefined

export const getDeviceLocale = () => {
  locale ??= readLocale()
  return locale
}

const onLanguageChange = (listener: () => void) => {
  const change = () => {
    locale = undefined
    listener()
  }
  window.addEventListener("languagechange", change)
  return () => window.removeEventListener("languagechange", change)
}

export const useDeviceLocale = () => useSyncExternalStore(onLanguageChange, getDeviceLocale)

let calendar: ReturnType<typeof readCalendar> | undefined

/** The week data of a locale, which only newer browsers have. */
type WithWeekInfo = Intl.Locale & { getWeekInfo?: () => { firstDay: number } }

// The data count from 1 for Monday, phones from 1 for Sunday.
const readFirstWeekday = () => {
  const firstDay = (new Intl.Locale(navigator.language) as WithWeekInfo).getWeekInfo?.().firstDay
  return firstDay === undefined ? undefined : (firstDay % 7) + 1
}

const readCalendar = () => {
  const { timeZone, hourCycle } = new Intl.DateTimeFormat(navigator.language, {
    hour: "numeric",
  }).resolvedOptions()
  const uses24hourClock = hourCycle === "h23" || hourCycle === "h24"
  return { timeZone, uses24hourClock, firstWeekday: readFirstWeekday() }
}

export const getDeviceCalendar = () => {
  calendar ??= readCalendar()
  return calendar
}

export const useDeviceCalendar = getDeviceCalendar
