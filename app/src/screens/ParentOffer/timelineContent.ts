/*
 * Assigns an article or guide to each timeline step, by the user's locale. Regional locales share
 * a table or have their own, and a locale without an entry gets the English fallback. Only
 * references are kept here; useParentOfferContent loads the content itself.
 */
import { ContentType } from "@/domain/contentKinds"
import type { UserLocale } from "@/domain/locale"

import type { ParentOfferStep } from "./parentOfferRules"

/**
 * Type and slug together identify the content. A slug that the server doesn't know is reported by
 * useParentOfferContent, and its card stays away.
 */
export interface ContentReference {
  type: typeof ContentType.article | typeof ContentType.guide
  slug: string
}

/**
 * A Record over the steps, so the compiler rejects a table that lacks one.
 */
type Timeline = Record<ParentOfferStep, ContentReference>

const guide = (slug: string): ContentReference => ({ type: ContentType.guide, slug })
const article = (slug: string): ContentReference => ({ type: ContentType.article, slug })

const FRENCH: Timeline = {
  1: guide("Quand-se-rendre-aux-urgences-de-la-maternite"),
  2: article("Les-besoins-du-nourrisson"),
  3: guide("Le-sommeil-de-0-a-2-mois"),
}
const ENGLISH: Timeline = {
  1: guide("When-should-I-seek-medical-advice"),
  2: guide("Breastfeeding:-positioning-at-the-breast"),
  3: article("Understanding-newborn-sleep"),
}
/**
 * Differs from the English table in the capitals of its slugs and in the third step.
 */
const AMERICAN: Timeline = {
  1: guide("When-Should-I-Seek-Medical-Advice"),
  2: guide("Breastfeeding:-Positioning-at-the-Breast"),
  3: guide("Baby's-Bath"),
}
const SPANISH: Timeline = {
  1: guide("Cuando-ir-a-urgencias-estando-embarazada"),
  2: guide("Lactancia:-la-posicion-al-pecho"),
  3: guide("El-sueno-de-los-0-a-2-meses"),
}
/** For languages without their own content, in English. */
const OTHER: Timeline = { ...ENGLISH, 3: guide("Baby's-Bath") }

/**
 * Partial, as not each locale has an entry. The lookup uses the full locale, so "en-AU" needs its
 * own line and doesn't fall back to "en" by itself.
 */
const TIMELINES: Partial<Record<UserLocale, Timeline>> = {
  fr: FRENCH,
  "fr-BE": FRENCH,
  "fr-CA": FRENCH,
  "fr-CH": FRENCH,
  "fr-LU": FRENCH,
  en: ENGLISH,
  "en-AU": ENGLISH,
  "en-PH": ENGLISH,
  "en-US": AMERICAN,
  "en-CA": AMERICAN,
  es: SPANISH,
  "es-MX": SPANISH,
}

/** The texts of each step. */
export const getTimelineContent = (locale: UserLocale) => TIMELINES[locale] ?? OTHER
