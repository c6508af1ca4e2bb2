/*
 * A fixed table of the consultations on offer, with texts in three languages. The routes send it
 * to the app in the caller's language, and a purchase finds its entry, and thereby its price, by
 * id.
 */
import type { Translated } from "../content/translations.ts"

type Texts = Translated<string>

export interface Category {
  /**
   * Sent back by the app as categoryId. It must be unique, since the lookup takes the first match.
   */
  id: number
  /** For the consultation of a programme, the programme's slug. */
  slug: string
  name: Texts
  description: Texts
  /**
   * A bare file name: the routes turn category-sleep into
   * /files/content/pictures/category-sleep.webp.
   */
  picture: string
  /** In cents. */
  price: number
}

/**
 * The app receives the categories in this order.
 */
export const CATEGORIES: readonly Category[] = [
  {
    id: 1,
    slug: "childcare",
    name: { en: "Everyday care", fr: "Soins du quotidien", es: "Cuidados del día a día" },
    description: {
      en: "With a paediatric nurse",
      fr: "Avec une infirmière puéricultrice",
      es: "Con una enfermera pediátrica",
    },
    picture: "category-pediatric",
    price: 2900,
  },
  {
    id: 2,
    slug: "breastfeeding",
    name: { en: "Breastfeeding", fr: "Allaitement", es: "Lactancia" },
    description: {
      en: "With a lactation consultant",
      fr: "Avec une consultante en lactation",
      es: "Con una asesora de lactancia",
    },
    picture: "category-breastfeeding",
    price: 3500,
  },
  {
    id: 3,
    slug: "sleep",
    name: { en: "Sleep", fr: "Sommeil", es: "Sueño" },
    description: {
      en: "With a sleep specialist",
      fr: "Avec une spécialiste du sommeil",
      es: "Con una especialista en sueño",
    },
    picture: "category-sleep",
    price: 3990,
  },
  {
    id: 4,
    slug: "post_partum",
    name: { en: "After the birth", fr: "Après la naissance", es: "Después del parto" },
    description: {
      en: "With a midwife",
      fr: "Avec une sage-femme",
      es: "Con una matrona",
    },
    picture: "category-postpartum",
    price: 2900,
  },
]
