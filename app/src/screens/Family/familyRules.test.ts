import { getCoParent, getInvite } from "@/api/family"
import { parseDeepLink } from "@/navigation/deepLinks"
import { goBack, navigate } from "@/navigation/navigate"

import { getFamilyInviteLink } from "./familyInviteLink"
import { getFamilyView, type Introduction, nextIntroduction } from "./familyView"
import { getInviteFailure, isCrossLocale } from "./inviteFailures"
import { leaveRedirection } from "./leaveRedirection"

jest.mock("@/navigation/navigate", () => ({ goBack: jest.fn(), navigate: jest.fn() }))

const THOMAS = { email: "thomas@demo.example", firstName: "Thomas" }
const INVITE = { id: 4, appUser: { firstName: "Emma" }, targetEmail: "nina@demo.example" }

test("the service says in several ways that there is nobody", () => {
  for (const data of [undefined, null, {}, { id: 4 }, { id: 4, appUser: null }])
    expect(getInvite({ data: data as null })).toBeUndefined()
  expect(getInvite({ data: INVITE })).toBe(INVITE)
  expect(getCoParent({ data: { firstName: "Thomas" } })).toBeUndefined()
  const nameless = { email: "" }
  expect(getCoParent({ data: nameless })).toBe(nameless)
})

test.each([
  ["a co-parent", THOMAS, INVITE, true, "linked"],
  ["a co-parent, though the other can't be read", THOMAS, undefined, false, "linked"],
  ["an invitation", undefined, INVITE, true, "pending"],
  ["nobody", undefined, undefined, true, "form"],
  ["a co-parent without an address", { ...THOMAS, email: "" }, undefined, true, "form"],
  ["nothing known yet", undefined, undefined, false, "unknown"],
])("with %s", (_, coparent, sent, isRead, view) => {
  expect(getFamilyView(coparent, sent, isRead).view).toBe(view)
})

test("the introduction opens once, when it is sure that nothing is shared", () => {
  const nameless = { ...THOMAS, email: "" }
  expect(getFamilyView(nameless, undefined, true)).toHaveProperty("isNothingShared", false)
  expect(getFamilyView(undefined, undefined, true)).toHaveProperty("isNothingShared", true)
  const phases: Introduction[] = []
  let phase: Introduction = "due"
  for (const isNothingShared of [false, true, true, false, true]) {
    phase = nextIntroduction(phase, isNothingShared)
    phases.push(phase)
  }
  expect(phases).toEqual(["due", "open", "open", "done", "done"])
})

test.each([
  [{ message: "1 pending invite for this email" }, "PENDING"],
  [{ message: "User is already in a shared account" }, "ALREADY_SHARED"],
  [{ message: "Cannot invite yourself" }, "CANNOT_INVITE_YOURSELF"],
  [{ message: "cannot invite yourself." }, "GENERIC"],
  [undefined, "GENERIC"],
])("the answer %j is told as %s", (data, failure) => {
  expect(getInviteFailure({ status: 400, data })).toBe(failure)
  expect(isCrossLocale({ status: 400, data })).toBe(false)
})

test("accounts of two languages are told apart from other failures", () => {
  const data = { message: "Nope", error: { code: "FAMILY_INVITE_INVALID_COUNTRY" } }
  expect(isCrossLocale({ status: 400, data })).toBe(true)
})

test("the code on screen leads to its invitation", () => {
  const token = "a+b/c=&?d%20é"
  const link = getFamilyInviteLink(token)
  expect(link).toMatch(/^qelhub:\/\/[^/]+\/invite\?lookup=a%2Bb%2Fc%3D%26%3Fd%2520%C3%A9$/)
  expect(decodeURIComponent(String(parseDeepLink(link)?.lookup))).toBe(token)
})

test.each([
  ["onboarding-v2", "navigate"],
  ["onboarding-v3", "decline"],
  ["homeTab", "back"],
])("whoever came from %s leaves", (from, way) => {
  const decline = jest.fn()
  jest.mocked(goBack).mockClear()
  jest.mocked(navigate).mockClear()
  leaveRedirection(from, decline)
  const calls = { navigate: jest.mocked(navigate), decline, back: jest.mocked(goBack) }
  for (const [name, call] of Object.entries(calls))
    expect(call).toHaveBeenCalledTimes(name === way ? 1 : 0)
})
