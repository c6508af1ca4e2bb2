import { createInstance, type TOptions } from "i18next"
import { initReactI18next } from "react-i18next"

import type { UserLocale } from "@/domain/locale"

import { createCatalogFormat } from "./catalogFormat"
import { CATALOGS, catalogsOf, FALLBACK_LANGUAGES } from "./catalogs"
import { readCatalogs } from "./readCatalogs"

const RETRY_DELAY = 2000

export const i18n = createInstance()

/** The language now applied to the interface. */
let appliedLocale: UserLocale = "fr"
export const defaultLocale = () => appliedLocale

let requestedLocale: UserLocale = appliedLocale
let onLanguageApplied: (locale: UserLocale) => void = () => {}

/** Sets what is called when a language is applied. Start-up calls it. */
export const connectTranslations = (listeners: {
  onLanguageApplied: (locale: UserLocale) => void
}) => {
  onLanguageApplied = listeners.onLanguageApplied
}

const isLoaded = (tag: string) => i18n.hasResourceBundle(tag, "translation")
const hasTextsOf = (locale: string) => catalogsOf(locale).every(isLoaded)

const load = async (tags: string[]) => {
  const missing = tags.filter(tag => !isLoaded(tag))
  const catalogs = await Promise.all(missing.map(async tag => (await CATALOGS[tag]()).default))
  // Passed without a copy, which would load every part of a catalog.
  for (const [at, tag] of missing.entries())
    i18n.store.data[tag] = { translation: readCatalogs(catalogs[at]) }
}

// Screens render again on every such event, even if the language is the same.
const redraw = () => i18n.changeLanguage(i18n.language)

let fallbacks: Promise<unknown> | undefined
const loadFallbacks = () => {
  if (fallbacks || !hasTextsOf(i18n.language)) return
  fallbacks = load(FALLBACK_LANGUAGES)
    .then(redraw)
    .catch(() => {
      fallbacks = undefined
    })
}

const apply = (locale: UserLocale) => {
  appliedLocale = locale
  i18n.changeLanguage(locale)
  onLanguageApplied(locale)
}

const loadAndApply = async (locale: UserLocale): Promise<void> => {
  try {
    await load(catalogsOf(locale))
  } catch {
    // If the browser is offline by now, the current texts stay until it is back.
    if (requestedLocale === locale && hasTextsOf(appliedLocale)) onLanguageApplied(locale)
    await new Promise(resolve => setTimeout(resolve, RETRY_DELAY))
    return requestedLocale === locale ? loadAndApply(locale) : undefined
  }
  if (requestedLocale === locale) apply(locale)
}

const start = () => {
  if (i18n.isInitialized) return
  i18n
    .use(createCatalogFormat())
    .use(initReactI18next)
    .init({
      lng: appliedLocale,
      fallbackLng: FALLBACK_LANGUAGES,
      resources: {},
      nsSeparator: false,
      ignoreJSONStructure: false,
      returnedObjectHandler: (key: string) => key,
      saveMissing: true,
      saveMissingPlurals: false,
      missingKeyHandler: loadFallbacks,
    })
}

/**
 * Starts the texts; resolves when they can be shown. Pass the stored locale if it is known, so that
 * no other language is loaded first.
 */
export const bootstrapI18n = (locale?: UserLocale): Promise<void> => {
  start()
  return setLocale(locale ?? requestedLocale)
}

/** Changes the language of the interface as soon as its texts are loaded. */
export const setLocale = async (locale: UserLocale): Promise<void> => {
  if (!i18n.isInitialized) return
  if (!locale) return onLanguageApplied(locale)
  requestedLocale = locale
  if (!hasTextsOf(locale)) return loadAndApply(locale)
  if (locale === appliedLocale) return onLanguageApplied(locale)
  apply(locale)
}

/** The text for a key, for code outside screens. Screens use `useTranslation` of react-i18next. */
export const deprecatedT = (key: string, options?: TOptions): string => {
  if (!i18n.isInitialized) void bootstrapI18n()
  return i18n.t(key, options)
}
