import type { CatalogFiles } from "./readCatalogs"

/**
 * The catalog of each language tag, loaded when the tag is first needed.
 * Its file is named after the tag, and so is its script in the browser, which the first screen waits
 * for: it holds texts only.
 */
export const CATALOGS: Record<string, () => Promise<{ default: CatalogFiles }>> = {
  en: () => import("./en/en"),
  fr: () => import("./fr/fr"),
  es: () => import("./es/es"),
  "pt-PT": () => import("./pt-PT/pt-PT"),
  it: () => import("./it/it"),
  de: () => import("./de/de"),
  nl: () => import("./nl/nl"),
  da: () => import("./da/da"),
  pl: () => import("./pl/pl"),
  sv: () => import("./sv/sv"),
  no: () => import("./no/no"),
  fi: () => import("./fi/fi"),
  cs: () => import("./cs/cs"),
  hu: () => import("./hu/hu"),
  ro: () => import("./ro/ro"),
  "en-US": () => import("./en-US/en-US"),
  "en-CA": () => import("./en-US/en-US"),
  "es-MX": () => import("./es-MX/es-MX"),
}

export const FALLBACK_LANGUAGES = ["fr", "en", "es"]

/** The catalogs that a language needs: its own, and that of the language it is a variant of. */
export const catalogsOf = (tag: string): string[] => {
  const own = [tag, tag.split("-")[0]].filter(
    (name, at, names) => name in CATALOGS && names.indexOf(name) === at,
  )
  return own.length ? own : [FALLBACK_LANGUAGES[0]]
}
