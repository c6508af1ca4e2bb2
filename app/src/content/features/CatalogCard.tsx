import { inTools, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { hasScreen } from "@/navigation/screenRegistry"

import {
  FaqPurchaseProGuideCard,
  PregnancyQuestionProGuideCard,
  RecipeProGuideCard,
} from "./proGuides"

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

/** None for an unknown catalogue, and for one that isn't built yet. */
const findCatalog = (type?: string | null) => {
  if (!type || !Object.hasOwn(CATALOGS, type)) return undefined
  const catalog = CATALOGS[type as keyof typeof CATALOGS]
  return hasScreen(catalog.screen) ? catalog : undefined
}

export const hasCatalog = (type?: string | null) => !!findCatalog(type)

export const CatalogCard = ({ type }: { type?: string | null }) => {
  const catalog = findCatalog(type)
  if (!catalog) return null
  const { Card, screen, params } = catalog
  return <Card onPress={() => navigate(...toRoute(inTools(screen, params)))} />
}
