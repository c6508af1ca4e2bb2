/*
 * Checks which chats are offered for a set of switches, a locale and a tester profile, and when
 * the chat is open in the phone's own time zone. The first table goes through a real store and the
 * remote config; the second calls getChatOpeningHours with fixed moments.
 */
import { runInThisContext } from "node:vm"
import { renderHook } from "@testing-library/react-native"
import type { ReactNode } from "react"
import { Provider } from "react-redux"

import { remoteConfigService } from "@/platform/vendors/remoteConfigService"
import { localizationCreators } from "@/store/slices/localization"
import { installRemoteConfig } from "@/store/slices/remoteConfig"
import { userCreators } from "@/store/slices/user"
import { createStore } from "@/store/store"

import { getChatOpeningHours, useAvailableChats, useChatType } from "./chatAvailability"

/**
 * Spread before a row's own switches, so a row names only those it turns on.
 */
const OFF = { chatEnable: false, chatAIFallbackEnable: false, shouldCallKexo: false }

// In these rows the target is the first chat offered, or "unavailable" when there is none. A
// tester gets "ai" with all switches off, and shouldCallKexo gives "default" for "fr" but not for
// "fr-BE".
test.each([
  [{}, "fr", false, [], "unavailable"],
  [{}, "fr", true, ["ai"], "ai"],
  [{ chatEnable: true, chatAIFallbackEnable: true }, "en", false, ["default", "ai"], "default"],
  [{ shouldCallKexo: true }, "fr", false, ["default"], "default"],
  [{ shouldCallKexo: true, chatAIFallbackEnable: true }, "fr-BE", false, ["ai"], "ai"],
] as const)("switches %j in %s, tester %s: %j", async (on, locale, aiChatTester, chats, target) => {
  // The hooks are read once, right after rendering, so locale, profile and switches must be in
  // place before.
  const store = createStore()
  store.dispatch(localizationCreators.setLocale(locale))
  store.dispatch(userCreators.userSuccess({ id: 1, profile: { aiChatTester } }))
  remoteConfigService.setDefaults({ ...OFF, ...on })
  await installRemoteConfig(store)
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  )
  expect(renderHook(useAvailableChats, { wrapper }).result.current).toEqual(chats)
  expect(renderHook(useChatType, { wrapper }).result.current.chatTarget).toBe(target)
})

describe("opening hours", () => {
  // Jest gives tests a copy of `process`, whose time zone has no effect.
  const setTimeZone = (zone: string) => runInThisContext(`process.env.TZ = "${zone}"`)
  // The zone belongs to the whole process and would otherwise leak into later tests.
  afterEach(() => setTimeZone("Europe/Paris"))

  // The hours are 8h to 22h in Paris, both ends included: in January 21:00:00Z is 22h and open,
  // one second later is closed. In July 8h in Paris is 06:00Z, thus 11h30 in Kolkata, and closing
  // falls on 1h30 of the next day. Etc/GMT+2 means two hours behind UTC, hence 4h.
  test.each([
    ["Europe/Paris", "2026-01-15T06:59:59Z", false, "8h", "22h", false],
    ["Europe/Paris", "2026-01-15T07:00:00Z", true, "8h", "22h", false],
    ["Europe/Paris", "2026-01-15T21:00:00Z", true, "8h", "22h", false],
    ["Europe/Paris", "2026-01-15T21:00:01Z", false, "8h", "22h", false],
    ["Europe/Paris", "2026-07-15T10:00:00Z", true, "8h", "22h", false],
    ["Europe/London", "2026-01-15T10:00:00Z", true, "7h", "21h", true],
    // As far from UTC as Paris, on the other side.
    ["Etc/GMT+2", "2026-07-15T10:00:00Z", true, "4h", "18h", true],
    ["Etc/GMT+1", "2026-01-15T10:00:00Z", true, "6h", "20h", true],
    ["Asia/Kolkata", "2026-07-15T10:00:00Z", true, "11h30", "1h30", true],
    ["Australia/Brisbane", "2026-06-04T22:30:00Z", false, "16h", "6h", true],
  ])("in %s at %s", (zone, now, isOnline, openingHour, closingHour, isDifferentFromParis) => {
    setTimeZone(zone)
    expect(getChatOpeningHours(new Date(now))).toEqual({
      isOnline,
      openingHour,
      closingHour,
      isDifferentFromParis,
    })
  })
})
