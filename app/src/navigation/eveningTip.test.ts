/*
 * Opens tip notifications at an hour when the local day and the UTC day differ, and reads the
 * offset from the last call of the mocked navigate. Days must be counted by the local calendar.
 */
import { runInThisContext } from "node:vm"

import { store } from "@/store/store"

import { navigate } from "./navigate"
import { handleNotificationRedirection } from "./notificationRedirection"

jest.mock("./navigate", () => ({ navigate: jest.fn(), push: jest.fn() }))

/** Jest gives tests a copy of `process`, whose time zone has no effect. */
const setTimeZone = (zone: string) => runInThisContext(`process.env.TZ = "${zone}"`)

afterEach(() => setTimeZone("Europe/Paris"))

test.each([
  ["tip", { birthDay: "2026-03-01" }],
  ["weeklyTip", { birthDay: "2023-03-01" }],
])("west of Greenwich an evening's %s is still today's", (subtype, dates) => {
  setTimeZone("America/Los_Angeles")
  jest.useFakeTimers({ now: new Date("2026-03-20T18:00:00") })
  // Proves that the time zone took effect: 18:00 there is already 01:00 UTC on the 21st.
  expect(new Date().toISOString()).toBe("2026-03-21T01:00:00.000Z")
  const open = (currentDate: string) => {
    const data = { type: "marketing", subtype, currentDate, ...dates }
    handleNotificationRedirection({ data }, store)
    return JSON.stringify(jest.mocked(navigate).mock.lastCall)
  }
  expect(open("2026-03-20")).toContain('"offset":0')
  // Seven days back are 7 for daily tips but 1 for weekly ones.
  expect(open("2026-03-13")).toContain(`"offset":${subtype === "tip" ? 7 : 1}`)
  jest.useRealTimers()
})
