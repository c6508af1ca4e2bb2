/*
 * Checks that the detail screen, rendered with a fresh test app, redirects to adding a pregnancy.
 */
import { render, waitFor } from "@testing-library/react-native"

import { createTestApp } from "@/api/testing/services"
import { replace } from "@/navigation/navigate"
import { bootstrapI18n } from "@/translations/i18n"

import PregnancyDetailScreen from "./PregnancyDetailScreen"

// Replaces the whole navigation module, so the redirection is recorded instead of carried out.
jest.mock("@/navigation/navigate", () => ({ canGoBack: () => false, replace: jest.fn() }))

beforeAll(() => bootstrapI18n("en"))

test("opened without a pregnancy, it makes way for adding one", async () => {
  await render(<PregnancyDetailScreen />, { wrapper: createTestApp().wrapper })
  await waitFor(() =>
    expect(replace).toHaveBeenCalledWith("addPregnancy", {
      originScreen: "pregnancyDetailScreen",
    }),
  )
})
