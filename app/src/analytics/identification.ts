/*
 * Turns a user record, the phone's settings and the remote configuration into the flat traits that
 * the services receive, and passes advertising consent on to the attribution service.
 * getDetailIdentification builds on formatIdentification and sends nothing itself;
 * setAnalyticsUserProperties does the sending. The two consent functions work apart from the
 * traits: both wait for the first draw and report a failure instead of throwing it.
 */
import { isEeaCountry } from "@/domain/countries"
import { getBirthInformation } from "@/domain/dates"
import { UNKNOWN_COUNTRY } from "@/domain/locale"
import type { CoParent, EmptyRecord, Kid, Pregnancy } from "@/domain/user"
import { getPushPermission } from "@/platform/notifications/notifications"
import { firstDraw } from "@/platform/start/firstDraw"
import { allowAdvertisingUse, sharePartnerOptions } from "@/platform/vendors/attributionService"
import { captureException } from "@/platform/vendors/crashReporting"
import {
  AD_ATTRIBUTION_FIELDS,
  type AdAttribution,
  type IdentificationTraits,
} from "@/store/slices/analytics"
import type { DmaConsentState } from "@/store/slices/dmaConsent"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { identify } from "./client"

interface IdentifiedUser {
  /**
   * getDetailIdentification checks the id before formatting, because String() would turn a missing
   * one into the text "undefined".
   */
  id?: number
  email?: string
  firstName?: string
  phone?: string
  kids?: Kid[]
  /**
   * Missing weeks and a count of 0 both become an empty trait.
   */
  pregnancy?: Pregnancy | EmptyRecord | null
  /**
   * This must be text that Date can parse: toISOString throws a RangeError on an invalid date.
   */
  createdAt?: string
  /** Null where the user has none, absent where the record doesn't say. */
  coparent?: CoParent | null
}

interface IdentifiedSettings extends AdAttribution {
  locale?: string
  storeCountry?: string
  storeCodeIso2?: string
  preferredSystem?: string
  pregnancyWeekComparison?: string
}

/**
 * The age is in months. The length is checked first because Math.min without arguments gives
 * Infinity, which would be sent as text.
 */
const getYoungestKidAge = (kids: Kid[] = []) =>
  kids.length
    ? String(Math.min(...kids.map(child => getBirthInformation(child.birthDay).totalMonths)))
    : ""

/** What the services are told about the person. */
export const formatIdentification = (user: IdentifiedUser): IdentificationTraits => ({
  id: String(user.id),
  email: user.email,
  name: user.firstName || "",
  phone: user.phone,
  youngestKidAge: getYoungestKidAge(user.kids),
  pregnancyWeeks: String(user.pregnancy?.amenorrheaWeeks || ""),
  createdAt: user.createdAt ? new Date(user.createdAt).toISOString() : "",
  ...(user.coparent !== undefined && { SharedAccount: user.coparent?.email ?? "" }),
})

/**
 * All values are read as text, whatever their kind. They are spread after the person's traits, so
 * a remote key with the same name as one of those replaces it.
 */
const getRemoteSettings = () =>
  Object.fromEntries(
    Object.entries(remoteConfig().getAll()).map(([key, value]) => [key, value.asString()]),
  )

/** All traits that the services get; undefined while the account isn't known. */
export const getDetailIdentification = async (
  input: IdentifiedUser & IdentifiedSettings,
): Promise<IdentificationTraits | undefined> => {
  // Leaving here first also spares the permission query for an unknown account.
  if (!input.id || !input.email) return undefined
  const permission = await getPushPermission()
  const traits: IdentificationTraits = {
    ...formatIdentification(input),
    ...getRemoteSettings(),
    notificationPermission: String(permission === "granted"),
    locale: input.locale,
    storeCountry: input.storeCountry,
    storeCodeIso2: input.storeCodeIso2,
    preferredSystem: input.preferredSystem,
  }
  // An empty value leaves its key out, so it isn't compared with, or sent over, a value the
  // services already hold.
  for (const name of [...AD_ATTRIBUTION_FIELDS, "pregnancyWeekComparison"] as const) {
    if (input[name]) traits[name] = input[name]
  }
  return traits
}

/**
 * The id is taken out of the traits because identify expects it as a separate argument. Without
 * one nothing is sent.
 */
export const setAnalyticsUserProperties = async ({ id, ...traits }: IdentificationTraits) => {
  if (id) await identify(id, traits)
}

/** Tells the advertising partner what a user in the European Economic Area allows. */
export const syncDmaConsentWithAdjust = async ({ granularSettings }: DmaConsentState) => {
  const { isEeaUser, adPersonalization, adUserData } = granularSettings
  if (!isEeaUser) return
  await firstDraw
  try {
    await sharePartnerOptions("google_dma", {
      eea: "1",
      ad_personalization: adPersonalization ? "1" : "0",
      ad_user_data: adUserData ? "1" : "0",
    })
  } catch (error) {
    // The error ends here, so callers can't tell a failed call from a successful one.
    captureException(error)
  }
}

interface AdvertisingChoice {
  dmaConsent: DmaConsentState
  localization: { storeCountry: string }
}

/**
 * Passes the same consent to the measuring service. Outside that area nobody is asked, and all is
 * allowed.
 */
export const syncAdvertisingUse = async ({ dmaConsent, localization }: AdvertisingChoice) => {
  const { storeCountry } = localization
  // An unknown country can't be judged: treating it as outside the area would allow everything
  // before the user was asked.
  if (!storeCountry || storeCountry === UNKNOWN_COUNTRY) return
  const { adPersonalization, adUserData } = dmaConsent.granularSettings
  // This goes by the store country and not by isEeaUser. In "USA" both answers become true even
  // where the stored ones are false.
  const isFree = !isEeaCountry(storeCountry)
  await firstDraw
  await allowAdvertisingUse({
    personalization: isFree || adPersonalization,
    userData: isFree || adUserData,
  }).catch(captureException)
}
