export const LOCALES = [
  "fr",
  "en",
  "es",
  "en-US",
  "en-CA",
  "en-AU",
  "en-PH",
  "es-MX",
  "fr-BE",
  "fr-CA",
  "fr-CH",
  "fr-LU",
  "de-AT",
  "it",
  "de",
  "nl",
  "pl",
  "hu",
  "pt-PT",
  "sv",
  "da",
  "fi",
  "no",
  "cs",
  "ro",
] as const

export type Locale = (typeof LOCALES)[number]

/** The first language of the browser that the app speaks, for a sign-up without a locale. */
export const localeFromHeader = (header = ""): Locale => {
  const languages = header
    .split(",")
    .map(part => (part.split(";")[0]?.trim() ?? "").replace(/^n[bn](?=-|$)/, "no"))
  for (const language of languages) {
    const known =
      LOCALES.find(locale => locale === language) ??
      LOCALES.find(locale => locale.split("-")[0] === language.split("-")[0])
    if (known) return known
  }
  return "en"
}
