import { type UnitSystem, UserLocale } from "@/domain/locale"
import type { RootState } from "@/store/store"

export interface InformationValues {
  image?: string
  firstName: string
  email: string
  preferredSystem: UnitSystem
  locale: UserLocale
  /** Undefined until the user has answered. */
  anonymousResearchConsent?: boolean
}

export const getInitialValues = ({ user, localization }: RootState): InformationValues => ({
  image: user.data.image,
  firstName: user.data.firstName ?? "",
  email: user.data.email ?? "",
  preferredSystem: localization.preferredSystem?.height ?? "metric",
  locale: localization.locale ?? UserLocale.FR,
  anonymousResearchConsent: user.data.anonymousResearchConsent,
})

/** The changes to save in the account. Units are only stored on this device. */
export const getAccountChanges = (values: InformationValues, currentLocale: UserLocale) => {
  const { image, email, firstName, anonymousResearchConsent, locale } = values
  return {
    image,
    email,
    firstName,
    anonymousResearchConsent,
    ...(locale !== currentLocale && { locale }),
  }
}

/** The languages for testers, each with the key of its name below `LOCALE`. */
export const LANGUAGES = (
  [
    "FR EN ES EN_US ES_MX IT DE NL PL HU PT_PT SV DA FI NO CS RO",
    "FR_BE FR_CA EN_CA FR_CH FR_LU EN_AU EN_PH DE_AT",
  ]
    .join(" ")
    .split(" ") as (keyof typeof UserLocale)[]
).map(key => ({ key, value: UserLocale[key] }))
