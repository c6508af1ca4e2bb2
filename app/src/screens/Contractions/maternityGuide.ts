/*
 * Finds the slug of the maternity guide from the language of a locale. MaternityGuideLink passes
 * the result to the guide screen.
 */
import type { UserLocale } from "@/domain/locale"

/** The guide that tells when to go to the maternity ward, by language. */
const SLUGS: Record<string, string> = {
  fr: "Quand-se-rendre-aux-urgences-de-la-maternite",
  en: "When-should-I-seek-medical-advice",
  es: "Cuando-ir-a-urgencias-estando-embarazada",
  it: "quando-dovrei-cercare-consiglio-medico",
  de: "wann-sollte-ich-einen-arzt-aufsuchen",
  nl: "wanneer-moet-ik-medisch-advies-inwinnen",
  pl: "kiedy-nalezy-zasiegnac-porady-lekarza",
  hu: "mikor-forduljak-orvoshoz",
  pt: "quando-devao-procurar-aconselhamento-medico",
  sv: "nar-bor-jag-soka-lakarvard",
  da: "hvornar-skal-jeg-soge-lagehjalp",
  fi: "milloin-pitaisi-hakeutua-laakariin",
  no: "nar-bor-jeg-soke-legehjelp",
  cs: "kdy-bych-mel-vyhledat-lekarskou-pomoc",
  ro: "cand-ar-trebui-sa-cer-sfatul-medicului",
}

/**
 * Keeps what stands before the hyphen: "en-GB" gives "en", so regions of a language share one
 * guide and a further language needs its own entry above.
 */
export const getMaternityGuide = (locale: UserLocale) => SLUGS[locale.split("-")[0]]
