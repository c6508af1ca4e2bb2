/*
 * Shows one recipe, from its cover to recommendations for further reading. The recipe may come
 * with the navigation or only as an id; the details are always requested, and until they arrive
 * the known recipe fills the head above a placeholder. One scroll position drives the cover, the
 * header that appears on top and the tab bar. The buttons and bars lie over the scroll view and so
 * stay in place.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { Animated } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import {
  type Recipe,
  type RecipeDetail,
  useRecipeDetail,
  useRecordRecipeView,
} from "@/api/content/recipes"
import { FeatureRecommendationsSection } from "@/content/features/FeatureRecommendationsSection"
import { IconTextList } from "@/content/lists/IconTextList"
import { ContentRecommendationList } from "@/content/reading/ContentRecommendationList"
import { CONTENT_TBA_BAR_HEIGHT, ContentTabBar } from "@/content/reading/ContentTabBar"
import { ForegroundHeader } from "@/content/reading/ForegroundHeader"
import { ReadingText } from "@/content/reading/ReadingText"
import { ShareButton } from "@/content/reading/ShareButton"
import { BackButton } from "@/design/bars/BackButton"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { getReadState, Loaded } from "@/design/Loaded"
import type { MarkdownStyles } from "@/design/markdown/rules"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import { colorTokens, fontTokens } from "@/design/tokens"
import { DYNAMIC_LINKS, dynamicLinksOrigin } from "@/navigation/deepLinks"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAwakeScreen } from "@/platform/device/awakeScreen"
import { Cover } from "../Article/Cover"
import { getMotion } from "../Article/motion"
import { PostDetailContent } from "../Article/PostDetailContent"
import { getRecipeFacts } from "./recipeFacts"

/** Notes below the ingredients, such as allergens, get a plain bar at their side. */
const INGREDIENT_STYLES: MarkdownStyles = {
  heading1: { ...fontTokens.bodyLg, color: colorTokens.content.primary },
  heading2: { ...fontTokens.bodyMd, color: colorTokens.content.secondary },
  blockquotes: { flexDirection: "row", alignItems: "center" },
  quoteContent: { flex: 1 },
}

interface SectionProps {
  /**
   * The last part of a translation key under RECIPES.DETAIL, not the text itself.
   */
  title: string
  /**
   * When empty, the whole section is left out, with its heading.
   */
  text: string
  styles?: MarkdownStyles
  /** For a section that isn't part of the recipe itself. */
  isAside?: boolean
}

const Section = ({ title, text, styles, isAside }: SectionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "RECIPES.DETAIL" })
  // This return has to stay below the hook, as hooks must run in the same order on each render.
  if (!text) return null
  // An aside gets a thin line above it, which sets it apart from the recipe.
  return (
    <Stack gap={16}>
      {isAside && <Stack height={1} color="subtle" />}
      <Text font="h2" role="heading">
        {t(title)}
      </Text>
      <ReadingText content={text} styles={styles} />
    </Stack>
  )
}

/**
 * Needs only the short form of a recipe, so it can be shown before the details have loaded.
 */
const RecipeHead = ({ recipe }: { recipe: Recipe }) => {
  const { t } = useTranslation()
  // The duration is added as the last of the facts. The cards in lists don't show it.
  return (
    <Stack gap={12}>
      <Tag accent="mandarin" alignSelf="flex-start" label={recipe.ageDisplay} />
      <Text font="h1" role="heading" aria-level={1}>
        {recipe.title}
      </Text>
      <IconTextList
        data={[...getRecipeFacts(recipe, t), { iconName: "schedule", text: recipe.duration }]}
      />
    </Stack>
  )
}

/**
 * Needs the full details, unlike the head. Ingredients get their own styles because their text may
 * contain notes as block quotes.
 */
const RecipeText = ({ recipe }: { recipe: RecipeDetail }) => (
  <>
    <Section title="INGREDIENTS" text={recipe.ingredients} styles={INGREDIENT_STYLES} />
    <Section title="INSTRUCTIONS" text={recipe.instructions} />
    <Section title="PRO_TIP" text={recipe.proTip} isAside />
    <Section title="FAMILY" text={recipe.family} isAside />
    {recipe.featureRecommendations && (
      <FeatureRecommendationsSection featureRecommendations={recipe.featureRecommendations} />
    )}
    <ContentRecommendationList recommendations={recipe.recommendations} />
  </>
)

const RecipeButtons = ({ id }: { id?: number }) => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  // The row spans the full width above the text. With "box-none" only the two buttons take
  // touches, and the gap between them lets scrolling through. The safe area is added to the
  // distance: an inset of 47 puts the row at 63.
  return (
    <Stack.Absolute top={top + 16} left={16} right={16} pointerEvents="box-none">
      <Stack.Row justify="space-between" pointerEvents="box-none">
        <BackButton variant="secondary" />
        <ShareButton
          options={{
            message: t("RECIPES.DETAIL.SHARE"),
            url: `${dynamicLinksOrigin}${DYNAMIC_LINKS.RECIPE}?id=${id}`,
          }}
        />
      </Stack.Row>
    </Stack.Absolute>
  )
}

export interface RecipeParams {
  /** A recipe that the caller has loaded. */
  recipe: Recipe
  /**
   * May be used alone, when the caller has no loaded recipe.
   */
  recipeId: number
}

/** A recipe, in large letters for reading while cooking. */
const RecipeDetailScreen = () => {
  // The default for the id reads the recipe taken out just before it, so this order matters. A
  // recipe with id 12 and no recipeId gives 12, and an explicit recipeId wins.
  const { recipe: known, recipeId = known?.id } = useScreenParams(
    JOURNALING_STACK.RECIPE_DETAIL_SCREEN,
  )
  const reading = useRecipeDetail(recipeId)
  const detail = reading.data
  // The loaded details replace the handed-over recipe as soon as they are there. Without either,
  // the head is left out.
  const recipe = detail ?? known
  // Gets undefined until the details have loaded, and not the recipe that the caller passed.
  useRecordRecipeView(detail)
  useAwakeScreen()

  const { top } = useSafeAreaInsets()
  // Room for the tab bar that covers the bottom, plus 8, so the last lines can be scrolled clear
  // of it.
  const marginBottom = useMarginBottom(CONTENT_TBA_BAR_HEIGHT + 8)
  const { scrollY, scrollHandler } = useScrollHandler()
  // The initialiser runs once, so the animated values derived from scrollY are kept across renders
  // instead of being rebuilt.
  const [motion] = useState(() => getMotion(scrollY))
  const isLoading = getReadState(reading) === "loading"

  // The placeholder is used only below a known head. In the other cases Loaded handles the state
  // of the request, including the first load of a recipe known only by its id. The top padding
  // equals the safe area, and bouncing is off, so the cover isn't pulled away from the top edge.
  return (
    <Stack grow accentScope="mandarin">
      <Animated.ScrollView
        testID="recipe"
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ flexGrow: 1, paddingTop: top, paddingBottom: marginBottom }}
      >
        <Cover file={recipe?.photo} translateY={motion.coverY} />
        <Stack padding={16} gap={24} style={{ flexGrow: 1 }}>
          {recipe && <RecipeHead recipe={recipe} />}
          {recipe && isLoading ? (
            <PostDetailContent />
          ) : (
            <Loaded reading={reading}>{detail && <RecipeText recipe={detail} />}</Loaded>
          )}
        </Stack>
      </Animated.ScrollView>
      <ForegroundHeader title={recipe?.title} progress={motion.header} />
      <RecipeButtons id={recipeId} />
      <ContentTabBar animatedScrollY={scrollY} />
    </Stack>
  )
}

export default RecipeDetailScreen
