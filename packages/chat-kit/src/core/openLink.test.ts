/*
 * Checks the order in which a pressed link is tried: the host first, then the phone, and copying
 * as the last resort. Each case fakes the three answers and compares the recorded effects in
 * order, so a failed opening leaves "opened" before "copied".
 */
import { Linking } from "react-native"
import { openLinkAddress } from "./links.ts"

const LINK = "https://a.example"

test.each([
  ["the host has opened it", true, true, true, []],
  ["the phone opens it", false, true, true, ["opened"]],
  ["the phone can't", undefined, false, true, ["copied"]],
  ["the phone fails", undefined, true, false, ["opened", "copied"]],
])("a pressed link: %s", async (_case, fromHost, canOpen, opens, expected) => {
  const done: string[] = []
  jest.spyOn(Linking, "canOpenURL").mockResolvedValue(canOpen)
  jest.spyOn(Linking, "openURL").mockImplementation(async () => {
    done.push("opened")
    if (!opens) throw new Error("No browser")
  })
  await openLinkAddress(LINK, {
    openLink: async () => fromHost,
    copyText: () => done.push("copied"),
  })
  expect(done).toEqual(expected)
})
