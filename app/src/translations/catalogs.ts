export type Catalog = { [key: string]: string | Catalog }

const american = () => import("./en-US").then((m): Catalog => m.EN_US_TRANSLATIONS)

/** The catalog of each language tag, loaded when the tag is first needed. */
export const CATALOGS: Record<string, () => Promise<Catalog>> = {
  en: () => import("./en").then(m => m.EN_TRANSLATIONS),
  fr: () => import("./fr").then(m => m.FR_TRANSLATIONS),
  es: () => import("./es").then(m => m.ES_TRANSLATIONS),
  "en-US": american,
  "en-CA": american,
  "es-MX": () => import("./es-MX").then(m => m.ES_MX_TRANSLATIONS),
}

export const FALLBACK_LANGUAGES = ["fr", "en", "es"]

/** What a language needs before its texts can be shown: its own catalog and that of the language it is a variant of. */
export const catalogsOf = (tag: string): string[] => {
  const own = [tag, tag.split("-")[0]].filter(
    (name, at, names) => name in CATALOGS && names.indexOf(name) === at,
  )
  return own.length ? own : [FALLBACK_LANGUAGES[0]]
}
