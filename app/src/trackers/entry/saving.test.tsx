/*
 * Covers the way of an entry from its date to leaving the screen. The first tests press a small
 * form's button and answer the question about a future date; the next fix the clock to check which
 * day a chosen time belongs to. The last holds back the server's answer, so that the user or the
 * screen can change while an entry is being sent, and compares the order of what happened.
 */
import { act, fireEvent, render, renderHook, screen } from "@testing-library/react-native"
import type { PropsWithChildren } from "react"
import { Button } from "react-native"

import { createTestApp } from "@/api/testing/services"
import { PopupProvider } from "@/design/overlays/Popup"
import { userCreators } from "@/store/slices/user"

import { toPastTime } from "./EntryDatePicker"
import { useFutureDateCheck } from "./useFutureDateCheck"
import { useSaveEntry } from "./useSaveEntry"

const HOUR = 3_600_000

const ACCEPT = "JOURNALING.CONFIRM_DATE_ALERT.CTA.ACCEPT"
const DECLINE = "JOURNALING.CONFIRM_DATE_ALERT.CTA.DECLINE"

const save = jest.fn()
const Form = ({ hoursAhead }: { hoursAhead: number }) => {
  const { checkDate, futureDateAlert } = useFutureDateCheck(save)
  return (
    <>
      <Button title="save" onPress={() => checkDate(new Date(Date.now() + hoursAhead * HOUR))} />
      {futureDateAlert}
    </>
  )
}

// The limit is the default of 12 hours: at 2 hours ahead both answers are offered, at 13 only
// declining is left.
test.each([
  ["is saved at once", -1, []],
  ["is saved once confirmed", 2, [DECLINE, ACCEPT]],
  ["is refused", 13, [DECLINE]],
])("a date %s", async (_, hoursAhead, answers) => {
  // The mock is shared by all rows, so calls of the row before have to go.
  save.mockClear()
  render(<Form hoursAhead={hoursAhead} />)
  fireEvent.press(screen.getByText("save"))
  expect(save).toHaveBeenCalledTimes(answers.length ? 0 : 1)
  if (!answers.length) return
  await screen.findByText(DECLINE)
  expect([DECLINE, ACCEPT].filter(answer => screen.queryByText(answer))).toEqual(answers)
  // The last answer accepts where that is possible and declines otherwise.
  fireEvent.press(screen.getByText(answers.at(-1) ?? ""))
  // A failure that is told now isn't hidden behind the question.
  expect(screen.queryByText(DECLINE)).toBeNull()
  expect(save).toHaveBeenCalledTimes(answers.includes(ACCEPT) ? 1 : 0)
})

// In the first row 23:30 is more than 23 hours ahead, so it means the evening before. One hour
// ahead is within a tolerance of 3 hours but not of 0. A date chosen on another day stays, and so
// does a time whose day before would lie ahead of `earliest`.
test.each([
  // now, chosen, tolerance in hours, taken
  ["2026-03-25T00:20", "2026-03-25T23:30", 3, "2026-03-24T23:30"],
  ["2026-03-25T08:00", "2026-03-25T19:30", 3, "2026-03-24T19:30"],
  ["2026-03-25T08:00", "2026-03-25T09:00", 3, "2026-03-25T09:00"],
  ["2026-03-25T08:00", "2026-03-25T09:00", 0, "2026-03-24T09:00"],
  ["2026-03-25T08:00", "2026-03-26T19:30", 3, "2026-03-26T19:30"],
  // The child was born this night.
  ["2026-03-20T08:00", "2026-03-20T19:30", 3, "2026-03-20T19:30"],
])("at %s the time %s, with %i hours ahead, means %s", (now, chosen, hours, taken) => {
  jest.useFakeTimers({ now: new Date(now) })
  const bounds = { mostAhead: hours * HOUR, earliest: new Date("2026-03-20T00:00") }
  expect(toPastTime(new Date(chosen), bounds)).toEqual(new Date(taken))
  jest.useRealTimers()
})

test("an entry is sent once, and an answer that comes late changes nothing in front", async () => {
  const steps: string[] = []
  // Replaced at each call of `mutateAsync`, so that the test decides when and how that request
  // ends.
  let answer = (_isSaved: boolean) => {}
  const mutateAsync = (entry: string) =>
    new Promise<void>((resolve, reject) => {
      steps.push(entry)
      answer = isSaved => (isSaved ? resolve() : reject(new Error("refused")))
    })
  const writing = { mutateAsync, isPending: false, isError: false, error: null, reset: () => {} }
  const { store, wrapper: Wrapper } = createTestApp()
  const wrapper = ({ children }: PropsWithChildren) => (
    <Wrapper>
      <PopupProvider value={text => steps.push(`told: ${text}`)}>{children}</PopupProvider>
    </Wrapper>
  )
  const open = () =>
    renderHook(
      () =>
        useSaveEntry(() => writing, {
          onSaved: () => steps.push("saved"),
          leave: () => steps.push("left"),
          getFailure: () => ({ title: "TITLE", description: "" }),
        }),
      { wrapper },
    )
  const { result, unmount } = open()
  const send = async (entry: string, isSaved: boolean, whileSending = () => {}) => {
    // Saves twice before the answer arrives; the entry may appear in the steps only once. `save`
    // has to call `mutateAsync` at once, or `answer` would still belong to the request before.
    const sent = [result.current.save(entry), result.current.save(entry)]
    whileSending()
    answer(isSaved)
    await act(() => Promise.all(sent))
    // Returns the steps and empties the list for the next entry.
    return steps.splice(0)
  }
  const signIn = (id: number) => act(() => void store.dispatch(userCreators.userSuccess({ id })))

  signIn(1)
  // The screen is still open, so nothing is told in a popup.
  expect(await send("refused", false)).toEqual(["refused"])
  expect(await send("first", true)).toEqual(["first", "saved", "left"])
  // Another user has signed in meanwhile, so neither `onSaved` nor `leave` may run, although the
  // request succeeded.
  expect(await send("of a former session", true, () => signIn(2))).toEqual(["of a former session"])
  // Closing the screen while sending skips `leave` but not `onSaved`. It stays closed for the last
  // entry, whose failure therefore has to be told in a popup.
  expect(await send("second", true, unmount)).toEqual(["second", "saved"])
  expect(await send("third", false)).toEqual(["third", "told: TITLE"])
})
