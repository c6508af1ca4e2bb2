import type { Page } from "playwright-core"
import { mergeUser } from "../app/src/domain/userRecord.ts"
import { signIn } from "../server/src/testClient.ts"

/** Before the page is opened: puts a session on the device, as if somebody had signed in there before. */
export const openSession = async (page: Page, address: string, firstName: string) => {
  const { tokens, appUser } = await signIn(address, firstName)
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
  const secure = {
    "secure.token": tokens.jwt,
    "secure.refreshToken": tokens.refreshToken,
    "secure.refreshFetchTime": String(Date.now()),
    "secure.email": appUser.email,
  }
  await page.addInitScript(
    ({ state, secure }) => {
      if (localStorage.getItem("root")) return
      localStorage.setItem("root", JSON.stringify(state))
      for (const [key, value] of Object.entries(secure)) localStorage.setItem(key, value)
    },
    { state, secure },
  )
}
