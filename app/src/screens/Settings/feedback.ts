/*
 * Chooses a feedback form by the user's locale and opens it.
 */
import type { UserLocale } from "@/domain/locale"
import { canOpenAddress, openAddress } from "@/platform/page/linking"
import { BuildEnv } from "@/platform/start/buildEnv"

const FORMS: Partial<Record<UserLocale, string>> = {
  "en-US": "en-north-america",
  "en-CA": "en-north-america",
  es: "es",
  "es-MX": "es-mx",
  fr: "fr",
  "fr-BE": "fr",
  "fr-CA": "fr",
  "fr-CH": "fr",
  "fr-LU": "fr",
}

/**
 * The name is appended without a separator, so the configured address must end with one; "de-AT"
 * has no entry and gets "general".
 */
export const getFeedbackForm = (locale: UserLocale) =>
  BuildEnv.FEEDBACK_FORMS_URL + (FORMS[locale] ?? "general")

/** Opens the feedback form in the browser. */
export const goToFeedback = async (locale: UserLocale) => {
  const address = getFeedbackForm(locale)
  if (await canOpenAddress(address)) await openAddress(address)
}
