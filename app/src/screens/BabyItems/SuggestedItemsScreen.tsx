/*
 * Shows the advice on one kind of equipment: an introduction, the recommended products, a medical
 * opinion, further reading and a button to the chat. The list of categories passes only an id, so
 * the page loads the item's details itself and hands them to ItemText once they are there. The
 * category's name passes through untouched to the product pages. The scroll position serves the
 * tab bar alone.
 */
import { useTranslation } from "react-i18next"
import { Animated } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { type ItemSuggestion, useItemSuggestionDetails } from "@/api/content/itemSuggestions"
import { ContentRecommendationList } from "@/content/reading/ContentRecommendationList"
import { CONTENT_TBA_BAR_HEIGHT, ContentTabBar } from "@/content/reading/ContentTabBar"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { Loaded } from "@/design/Loaded"
import { Markdown } from "@/design/markdown/Markdown"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { openTab } from "@/navigation/openTab"
import { HOME_STACK, TAB_NAMES } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { ChoiceListSlider } from "./ChoiceListSlider"

const Line = () => <Stack height={1} color="subtle" />

/**
 * Expects a text with content, as the heading is drawn in any case. The callers check this first.
 */
const Chapter = ({ title, text }: { title: string; text: string }) => (
  <Stack gap={8}>
    <Text font="h2" role="heading">
      {title}
    </Text>
    <Markdown content={text} />
  </Stack>
)

/**
 * Brings its own dividing line, so nothing before it should end with one.
 */
const QuestionChatRedirection = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation()
  return (
    <Stack gap={16}>
      <Line />
      <Text font="h2" role="heading">
        {t("COMMON.ONE_QUESTION")}
      </Text>
      <Button size="lg" label={t("POST.DETAIL.BUTTON")} onPress={onPress} />
    </Stack>
  )
}

/**
 * The introduction and the opinion are skipped when null or empty, each along with its heading,
 * and the opinion also with its line. No currentTypeSelected is passed to the choices, so none is
 * left out as already open, and their section disappears by itself when there are none.
 */
const ItemText = ({ item, categoryName }: { item: ItemSuggestion; categoryName: string }) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PURCHASE" })
  const { intro, qelTeamComment, recommendations } = item
  return (
    <>
      {intro ? <Chapter title={t("ORVIN_WORD")} text={intro} /> : null}
      <ChoiceListSlider item={item} categoryName={categoryName} />
      {qelTeamComment ? (
        <>
          <Line />
          <Chapter title={t("MEDICAL_OPINION")} text={qelTeamComment} />
        </>
      ) : null}
      <ContentRecommendationList recommendations={recommendations} />
      <QuestionChatRedirection onPress={() => openTab(TAB_NAMES.CHAT)} />
    </>
  )
}

/** What to look for in one kind of equipment, and which products the curator recommends. */
const SuggestedItemsScreen = () => {
  // The category's name isn't shown on this page. It goes along to the product page, which logs it
  // when a product is shared.
  const { id, categoryName = "" } = useScreenParams(HOME_STACK.SUGGESTED_ITEMS_SCREEN)
  const reading = useItemSuggestionDetails(id)
  const { top } = useSafeAreaInsets()
  // Leaves room for the tab bar and 16 more, since the bar lies over the scroll view.
  const marginBottom = useMarginBottom(CONTENT_TBA_BAR_HEIGHT + 16)
  const { scrollY, scrollHandler } = useScrollHandler()
  // The more specific paddingTop and paddingBottom win over padding, so 16 applies to the sides
  // only. With flexGrow the content fills the screen even when it is short. The bar with the title
  // is outside Loaded, so it is drawn while the details load, though without a title until the
  // data arrives.
  return (
    <Stack grow>
      <Animated.ScrollView
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          flexGrow: 1,
          gap: 24,
          padding: 16,
          paddingTop: top + 16,
          paddingBottom: marginBottom,
        }}
      >
        <NavBar title={reading.data?.name} />
        <Loaded reading={reading}>
          {reading.data && <ItemText item={reading.data} categoryName={categoryName} />}
        </Loaded>
      </Animated.ScrollView>
      <ContentTabBar animatedScrollY={scrollY} />
    </Stack>
  )
}

export default SuggestedItemsScreen
