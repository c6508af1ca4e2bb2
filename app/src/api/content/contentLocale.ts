import type { UserLocale } from "@/domain/locale"
import { defaultLocale } from "@/translations/i18n"

/** Regional languages that the content service doesn't know; it knows every other one. */
const CONTENT_LOCALES: Partial<Record<UserLocale, UserLocale>> = {
  "es-MX": "es",
  "fr-BE": "fr",
  "fr-CA": "fr",
  "fr-CH": "fr",
  "fr-LU": "fr",
  "en-CA": "en-US",
  "en-AU": "en",
  "en-PH": "en",
  "de-AT": "de",
}

/** Collections written in every regional language. */
const REGIONAL_COLLECTIONS = ["appointment-suggestion"]

export const resolvePayloadLocale = (locale: UserLocale, collection: string): UserLocale =>
  REGIONAL_COLLECTIONS.includes(collection) ? locale : (CONTENT_LOCALES[locale] ?? locale)

/** Asks a collection for the language that the interface shows now. */
export const getPayloadLocaleParams = (collection: string) => ({
  locale: resolvePayloadLocale(defaultLocale(), collection),
})
