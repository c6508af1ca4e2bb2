/*
 * Checks that the age on a child's card moves on when the app comes back to the front on a later
 * day. The clock is faked, and the app state is changed through the store.
 */
import { act, render, screen } from "@testing-library/react-native"

import { createTestApp } from "@/api/testing/services"
import { APP_STATE, appStateCreators } from "@/store/slices/appState"
import { bootstrapI18n } from "@/translations/i18n"

import { ChildCard } from "./ChildCard"

jest.mock("@/navigation/late", () => ({ late: () => () => null }))

test("the age is that of the day on which the home is looked at again", async () => {
  await bootstrapI18n("en")
  jest.useFakeTimers({ now: new Date(2026, 11, 24, 22) })
  const { store, wrapper } = createTestApp()
  render(<ChildCard child={{ id: 5, firstName: "Léa", sex: "f", birthDay: "2026-07-19" }} />, {
    wrapper,
  })
  // Months count from zero in Date, so 11 is December: from 19 July to 19 December is 5 months,
  // and the 24th adds 5 days.
  screen.getByText("5 months and 5 days")

  act(() => void store.dispatch(appStateCreators.updateAppState(APP_STATE.BACKGROUND)))
  jest.setSystemTime(new Date(2026, 11, 25, 3))
  act(() => void store.dispatch(appStateCreators.updateAppState(APP_STATE.ACTIVE)))
  screen.getByText("5 months and 6 days")
})
