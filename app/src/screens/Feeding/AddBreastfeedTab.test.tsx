/*
 * Tests that a saved breastfeed is dated from the first press on play and not from the opening of
 * the tab. The timer is driven through the store, and the request that the save button sends is
 * then inspected.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native"
import { SafeAreaProvider } from "react-native-safe-area-context"

import { createTestApp, requests, serve } from "@/api/testing/services"
import type { Kid } from "@/domain/user"
import { breastfeedTimerCreators } from "@/store/slices/breastfeedTimers"
import { EntryScreen } from "@/trackers/entry/EntryScreen"
import { bootstrapI18n } from "@/translations/i18n"

import { AddBreastfeedTab } from "./AddBreastfeedTab"

/**
 * The provider waits for measurements from the device before it shows its children. Fixed ones let
 * the form render in a test.
 */
const PHONE = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}
const SAVE = "Save breastfeeding"
const CHILD: Kid = { id: 7, firstName: "Léa", sex: "f", birthDay: "2026-01-10" }

beforeAll(() => bootstrapI18n("en"))
afterEach(() => jest.useRealTimers())

test("a feed begins with the press on play, however long the tab was open before", async () => {
  // The clock can be set by hand but also runs on by itself, so that waitFor and the timers of the
  // libraries don't hang.
  jest.useFakeTimers({ now: new Date("2026-03-24T20:00:00Z"), advanceTimers: true })
  serve(() => ({ data: {} }))
  const { store, wrapper: Wrapper } = createTestApp()
  render(
    <Wrapper>
      <SafeAreaProvider initialMetrics={PHONE}>
        <EntryScreen title="">
          <AddBreastfeedTab child={CHILD} onSubmit={() => {}} />
        </EntryScreen>
      </SafeAreaProvider>
    </Wrapper>,
  )

  const left = { childId: CHILD.id, side: "left" } as const
  // The tab has been open for seven hours by now. Play at 03:00 and pause at 03:10 give the 600
  // seconds expected below.
  jest.setSystemTime(new Date("2026-03-25T03:00:00Z"))
  act(() => void store.dispatch(breastfeedTimerCreators.play(left)))
  jest.setSystemTime(new Date("2026-03-25T03:10:00Z"))
  act(() => void store.dispatch(breastfeedTimerCreators.pause(left)))

  fireEvent.press(screen.getByText(SAVE))
  await waitFor(() => expect(requests).toHaveLength(1))
  expect(requests[0].body).toMatchObject({ leftBreastDurationSecond: 600 })
  expect(requests[0].body).toHaveProperty("date", expect.stringMatching(/^2026-03-25T03:00:00/))
})
