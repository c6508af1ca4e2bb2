/*
 * Builds the user part of an advertising event from the call's arguments and the store.
 * getHashedIdentity takes one value per field from getIdentity and the country from
 * getStoreCountry, normalises the text, passes it through hash and drops whatever is empty. The
 * store is read anew on each call and isn't changed.
 */
import { getIso2CountryCode } from "@/domain/countries"
import { UNKNOWN_COUNTRY, USER_SEX } from "@/domain/locale"
import { store } from "@/store/store"

import { getHashedValue, type HashedIdentity } from "./client"

export interface EventIdentity {
  userId?: number | string
  email?: string
  phone?: string
  name?: string
}

const asText = (value: unknown) =>
  value === undefined || value === null ? undefined : String(value)

const getIdentity = (properties: Record<string, unknown>, identity: EventIdentity) => {
  // For the text fields the event's own identity comes first, then its properties, then the store.
  // The ?? steps pass over null and undefined but stop at an empty string, while fbc and fbp use
  // || and so skip an empty string too.
  const { analytics, auth, user } = store.getState()
  const identified = analytics.identificationData
  const { data } = user
  return {
    email: asText(
      identity.email ?? properties.email ?? data.email ?? auth.email ?? identified.email,
    ),
    phone: asText(
      identity.phone ?? properties.phone ?? data.phone ?? auth.phone ?? identified.phone,
    ),
    firstName: asText(
      identity.name ?? properties.name ?? properties.firstName ?? data.firstName ?? identified.name,
    ),
    userId: asText(identity.userId ?? properties.userId ?? data.id ?? identified.id),
    fbc: analytics.fbclid || identified.fbclid,
    fbp: analytics.fbpid || identified.fbpid,
    sex: data.profile?.sex,
  }
}

const GENDER_LETTERS: Record<string, string> = {
  [USER_SEX.MASCULINE]: "m",
  [USER_SEX.FEMININE]: "f",
}

const getStoreCountry = () => {
  const { storeCountry } = store.getState().localization
  // An empty object leaves country.storeCountryIso2 undefined, so neither the country's digest nor
  // the plain country fields are added.
  if (storeCountry === UNKNOWN_COUNTRY) return {}
  return { storeCountry, storeCountryIso2: getIso2CountryCode(storeCountry) }
}

/**
 * Empty text counts as missing, so no digest of an empty string is made.
 */
const hash = async (value: string | undefined) => (value ? getHashedValue(value) : undefined)

/** The user as the advertising networks may know them: personal data only as digests. */
export const getHashedIdentity = async (
  properties: Record<string, unknown>,
  identity: EventIdentity,
): Promise<HashedIdentity> => {
  const { email, phone, firstName, userId, fbc, fbp, sex } = getIdentity(properties, identity)
  const country = getStoreCountry()
  // Digests match only when the text is identical, so case and spaces are evened out first: "+33 6
  // 12" is hashed as "33612".
  const hashed = {
    hashedEmail: await hash(email?.toLowerCase().trim()),
    hashedPhone: await hash(phone?.replace(/\s/g, "").replace("+", "")),
    hashedFirstName: await hash(firstName?.trim().toLowerCase()),
    userId,
    fbc,
    fbp,
    country: await hash(country.storeCountryIso2?.toLowerCase()),
    ge: await hash(sex && GENDER_LETTERS[sex]),
    ...country,
  }
  return Object.fromEntries(Object.entries(hashed).filter(([, value]) => value))
}
