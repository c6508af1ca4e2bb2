/*
 * Renders the guides it is given as one row of cards, each opening its guide's screen among the
 * tools. Layout props from the caller come last on the row, so they override the gap, padding and
 * margin set here.
 */
import {
  FaqPurchaseProGuideCard,
  PregnancyQuestionProGuideCard,
  RecipeProGuideCard,
} from "@/content/features/proGuides"
import { Stack, type StackProps } from "@/design/Stack"
import { inTools, toRoute } from "@/navigation/destinations"
import { navigate } from "@/navigation/navigate"

import type { GuideTool } from "./useGuides"

/**
 * Keyed by a guide's `type`, which also serves as the React key; a type without an entry would
 * leave `Card` undefined and break the render.
 */
const CARDS = {
  recipe: RecipeProGuideCard,
  purchase: FaqPurchaseProGuideCard,
  canI: PregnancyQuestionProGuideCard,
}

/** The experts' catalogues side by side; one alone has room for its description. */
export const ProSubjectSection = ({
  guides,
  ...props
}: StackProps & { guides: readonly GuideTool[] }) => (
  <Stack.Row gap={8} paddingHorizontal={16} marginBottom={16} {...props}>
    {guides.map(({ type, screen }) => {
      const Card = CARDS[type]
      return (
        <Card
          key={type}
          variant={guides.length === 1 ? "default" : "compact"}
          grow
          onPress={() => navigate(...toRoute(inTools(screen, {})))}
        />
      )
    })}
  </Stack.Row>
)
