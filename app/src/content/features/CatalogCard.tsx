/*
 * Finds the card and the screen that belong to a catalogue's name. Both exports go through
 * `findCatalog`, so `hasCatalog` is true in just those cases where `CatalogCard` draws something.
 */
import { inTools, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"

import {
  FaqPurchaseProGuideCard,
  PregnancyQuestionProGuideCard,
  RecipeProGuideCard,
} from "./proGuides"

/**
 * A new catalogue needs an entry here and nothing else in the lookup. Only own keys count, so a
 * name such as "toString" finds none.
 */
const CATALOGS = {
  recipes: { Card: RecipeProGuideCard, screen: JOURNALING_STACK.RECIPE_SCREEN, params: undefined },
  FAQPurchase: {
    Card: FaqPurchaseProGuideCard,
    screen: JOURNALING_STACK.FAQ_PURCHASE,
    params: {},
  },
  FAQPregnancy: {
    Card: PregnancyQuestionProGuideCard,
    screen: JOURNALING_STACK.FAQ_PREGNANCY,
    params: {},
  },
}

/** None for an unknown catalogue. */
const findCatalog = (type?: string | null) =>
  type && Object.hasOwn(CATALOGS, type) ? CATALOGS[type as keyof typeof CATALOGS] : undefined

export const hasCatalog = (type?: string | null) => !!findCatalog(type)

export const CatalogCard = ({ type }: { type?: string | null }) => {
  const catalog = findCatalog(type)
  if (!catalog) return null
  const { Card, screen, params } = catalog
  return <Card onPress={() => navigate(...toRoute(inTools(screen, params)))} />
}
