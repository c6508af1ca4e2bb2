/*
 * Renders a recipe as a card for lists, with picture, age, title and a few facts. A press records
 * the choice for analytics and opens the detail screen, handing over the loaded recipe so that its
 * head can appear before the details arrive.
 */
import { memo } from "react"
import { useTranslation } from "react-i18next"

import { logSelectRecipeContent } from "@/analytics/contentEvents"
import { getBestImageOf } from "@/api/content/contentCards"
import type { Recipe } from "@/api/content/recipes"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { borderRadius } from "@/design/tokens"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

import { getRecipeFacts } from "./recipeFacts"

/**
 * The minimum height keeps the picture from collapsing beside a short text, while a longer text
 * can make the card taller.
 */
const PICTURE = { width: 96, minHeight: 128, borderRadius: borderRadius.md }

const openRecipe = (recipe: Recipe) => {
  const { title, ageMin, type } = recipe
  // Not awaited, so opening the recipe doesn't wait for analytics.
  void logSelectRecipeContent({ title, age_min: ageMin, type })
  openTool(JOURNALING_STACK.RECIPE_DETAIL_SCREEN, { recipe })
}

/**
 * The memo skips a render while the recipe is the same object, so lists should pass on the objects
 * they hold instead of copies.
 */
export const RecipeCard = memo(({ recipe }: { recipe: Recipe }) => {
  const { t } = useTranslation()
  // Facts without a text get no row. The icon name is the key, so the facts of one recipe need
  // different icons. The minimum width of 0 lets long titles shrink and wrap beside the picture.
  return (
    <Card radius="lg" direction="row" gap={12} padding={8} onPress={() => openRecipe(recipe)}>
      <Image source={getBestImageOf(recipe.cover, "small")} style={PICTURE} />
      <Stack grow gap={4} style={{ minWidth: 0 }}>
        <Tag accent="mandarin" alignSelf="flex-start" label={recipe.ageDisplay} />
        <Text font="h4" numberOfLines={2}>
          {recipe.title}
        </Text>
        {getRecipeFacts(recipe, t).map(
          ({ iconName, text }) =>
            text && (
              <Stack.Row key={iconName} gap={4}>
                <Icon name={iconName} size={16} color="secondary" />
                <Text grow font="bodySm" color="secondary" numberOfLines={2}>
                  {text}
                </Text>
              </Stack.Row>
            ),
        )}
      </Stack>
    </Card>
  )
})
