import { Platform } from "react-native"

import { BuildEnv } from "../start/buildEnv"

// The service gets its own key from the event pipeline's settings, so it runs only beside it.
const isConfigured = BuildEnv.ENV === "PROD" && !!BuildEnv.SEGMENT_WRITE_KEY

/** Sets texts that are sent to the advertising partners with all later events. */
export const setPartnerParameters = async (parameters: Record<string, string>): Promise<void> => {
  if (!isConfigured) return
  const { Adjust } = await import("react-native-adjust")
  for (const [name, value] of Object.entries(parameters)) {
    Adjust.addGlobalPartnerParameter(name, value)
  }
}

/** Tells one partner what the user allows. Doesn't change whether data are shared at all. */
export const sharePartnerOptions = async (
  partner: string,
  options: Record<string, string>,
): Promise<void> => {
  if (!isConfigured) return
  const { Adjust, AdjustThirdPartySharing } = await import("react-native-adjust")
  const sharing = new AdjustThirdPartySharing(null)
  for (const [name, value] of Object.entries(options)) {
    sharing.addGranularOption(partner, name, value)
  }
  Adjust.trackThirdPartySharing(sharing)
}

/**
 * Tells the measuring service what it may use for advertising. Until then it uses nothing
 * (firebase.json).
 */
export const allowAdvertisingUse = async (allowed: {
  personalization: boolean
  userData: boolean
}) => {
  if (!isConfigured) return
  const { getAnalytics, setConsent } = await import("@react-native-firebase/analytics")
  await setConsent(getAnalytics(), {
    ad_storage: allowed.userData,
    ad_user_data: allowed.userData,
    ad_personalization: allowed.personalization,
  })
}

const readId = (ask: (answer: (id: string | null) => void) => void) =>
  new Promise<string | undefined>(resolve => ask(id => resolve(id || undefined)))

/**
 * The phone's id at the attribution service. Before the first contact the answer can take a while.
 */
export const getAdjustId = async () => {
  if (!isConfigured) return undefined
  const { Adjust } = await import("react-native-adjust")
  return readId(Adjust.getAdid)
}

/** The advertising id, which only Android gives out. */
export const getGoogleAdId = async () => {
  if (!isConfigured || Platform.OS !== "android") return undefined
  const { Adjust } = await import("react-native-adjust")
  return readId(Adjust.getGoogleAdId)
}
