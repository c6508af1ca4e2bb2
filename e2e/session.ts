/*
 * Lets a page start out signed in without passing through the login screens. It signs in through
 * the test client, builds the persisted state and tokens from the answer, and has an init script
 * put both into local storage before the app's own scripts run.
 */
import type { Page } from "playwright-core"
import { mergeUser } from "../app/src/domain/userRecord.ts"
import { signIn } from "../server/src/testClient.ts"

/** What a device stores for a signed-in user. */
export const createStoredSession = async (address: string, firstName: string) => {
  const { tokens, appUser } = await signIn(address, firstName)
  // An account without a locale counts as French. Any locale but "fr" gets the British store: "en"
  // gives GBR and GB.
  const locale = appUser.locale ?? "fr"
  const state = {
    version: 6,
    state: {
      auth: { isLogged: true, password: false, scenarios: [], hasCompletedOnboarding: true },
      hasLoggedOnce: { value: true },
      dmaConsent: {
        preference: { status: "CONSENT_DENIED", source: "TEST", answeredAt: "2026-01-01" },
        granularSettings: { isEeaUser: true, adPersonalization: false, adUserData: false },
        lastSyncedWithAdjustAt: null,
      },
      localization: {
        locale,
        storeCountry: locale === "fr" ? "FRA" : "GBR",
        storeCountryIso2: locale === "fr" ? "FR" : "GB",
        operatingLocale: locale === "fr" ? "FRA" : "GBR",
        canUpdateStoreCountry: false,
        preferredSystem: {
          height: "metric",
          weight: "metric",
          temperature: "metric",
          volumes: "metric",
        },
      },
      user: { data: mergeUser({}, appUser), isFetching: false },
    },
  }
  const secure: Record<string, string> = {
    token: tokens.jwt,
    refreshToken: tokens.refreshToken,
    refreshFetchTime: String(Date.now()),
    email: appUser.email,
  }
  return { state, secure }
}

/** Signs a user in on the device. Call it before the page is opened. */
export const openSession = async (page: Page, address: string, firstName: string) => {
  const { state, secure } = await createStoredSession(address, firstName)
  await page.addInitScript(
    ({ state, secure }) => {
      // Init scripts run again on each load. Without this check a reload would replace what the
      // app has saved since, and sign in again a user who had signed out.
      if (localStorage.getItem("root")) return
      localStorage.setItem("root", JSON.stringify(state))
      for (const [key, value] of Object.entries(secure))
        localStorage.setItem(`secure.${key}`, value)
    },
    { state, secure },
  )
}
