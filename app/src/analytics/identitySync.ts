import { UNKNOWN_COUNTRY } from "@/domain/locale"
import { formatNullablePregnancy } from "@/domain/pregnancy"
import type { ServerUser } from "@/domain/userRecord"
import {
  AD_ATTRIBUTION_FIELDS,
  type AdAttribution,
  analyticsCreators,
  type IdentificationTraits,
} from "@/store/slices/analytics"
import { store } from "@/store/store"

import { getDetailIdentification, setAnalyticsUserProperties } from "./identification"

const send = (traits: IdentificationTraits) => {
  store.dispatch(analyticsCreators.dispatchedIdentify(traits))
  return setAnalyticsUserProperties(traits)
}

const differsFromSent = (traits: IdentificationTraits) => {
  const { identificationData } = store.getState().analytics
  return Object.entries(traits).some(([name, value]) => value !== identificationData[name])
}

const getStoredAttribution = (): AdAttribution => {
  const { analytics } = store.getState()
  return Object.fromEntries(AD_ATTRIBUTION_FIELDS.map(field => [field, analytics[field]]))
}

/** Sends everything about the user when anything of it is new since the last time. */
export const identifyDetailedUser = async (user: ServerUser & { createdAt?: string }) => {
  const { localization, pregnancyWeekComparison } = store.getState()
  const traits = await getDetailIdentification({
    ...user,
    ...getStoredAttribution(),
    pregnancy: formatNullablePregnancy(user.pregnancy, user.locale),
    storeCountry: localization.storeCountry,
    storeCodeIso2: localization.storeCountryIso2,
    preferredSystem: localization.preferredSystem.height,
    pregnancyWeekComparison: pregnancyWeekComparison.comparison,
  })
  if (traits && differsFromSent(traits)) await send(traits)
}

/** Sends some traits, with the campaign and the country, when they or the campaign are new. */
export const identifyWhenChanged = async (traits: IdentificationTraits) => {
  const attribution = getStoredAttribution()
  if (!traits.id || !(differsFromSent(traits) || differsFromSent(attribution))) return
  const { storeCountryIso2 } = store.getState().localization
  const known = Object.entries({ ...attribution, ...traits }).filter(
    ([, value]) => value !== undefined,
  )
  await send({
    ...(storeCountryIso2 !== UNKNOWN_COUNTRY && { storeCodeIso2: storeCountryIso2 }),
    ...Object.fromEntries(known),
  })
}

/** Sends the campaign of a link that a known user has followed. */
export const identifyAttribution = async () => {
  const { id } = store.getState().analytics.identificationData
  if (id) await identifyWhenChanged({ ...getStoredAttribution(), id })
}

/** Sends who has signed in, unless the services know already. */
export const identifySignedInUser = async (user: {
  id: number
  email: string
  firstName?: string
}) => {
  const { identificationData } = store.getState().analytics
  const identity = { id: String(user.id), email: user.email }
  if (!differsFromSent(identity)) return
  const name = user.firstName
  store.dispatch(
    analyticsCreators.dispatchedIdentify({
      ...identity,
      ...(!identificationData.name && { name }),
    }),
  )
  await setAnalyticsUserProperties({ ...identity, name })
}

/** Sends single traits of the signed-in user as they are. */
export const sendUserTraits = async (traits: IdentificationTraits) => {
  const { id } = store.getState().user.data
  if (id) await setAnalyticsUserProperties({ ...traits, id: String(id) })
}
