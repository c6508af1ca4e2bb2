/*
 * Shows one recommended product of an item, with its cover, text and the other choices, under
 * floating back and share buttons. The route says only which type of product to show and under
 * which category, while the item itself comes from the store, where ChoiceListSlider puts it
 * before it opens this page. Item, type and category are joined into one product object that feeds
 * both the text and the share button. Without an item in the store, an error takes the place of
 * the text.
 */
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { logShareFaqPurchase } from "@/analytics/contentEvents"
import { useCheckIfPregnant } from "@/api/content/categories"
import type { ItemSuggestion, SelectedItemType } from "@/api/content/itemSuggestions"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { ShareButton } from "@/content/reading/ShareButton"
import { BackButton } from "@/design/bars/BackButton"
import { useScrollHandler } from "@/design/bars/ScrollingHeader/useScrollHandler"
import { Image } from "@/design/Image"
import { Markdown } from "@/design/markdown/Markdown"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius } from "@/design/tokens"
import { dynamicLinksOrigin } from "@/navigation/deepLinks"
import { HOME_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useAppSelector } from "@/store/hooks"

import { ChoiceListSlider } from "./ChoiceListSlider"
import { CHOICE_COLORS } from "./choices"

/**
 * Sets both the height of the frame and the distance over which the picture moves. The two must be
 * equal for the picture to stand still until its frame is gone.
 */
const COVER_HEIGHT = 200

interface ProductProps {
  item: ItemSuggestion
  /**
   * Doubles as a key into the item: for "proSuggestion" the title is in proSuggestionTitle, the
   * cover in proSuggestionImageCover and the text in proSuggestion itself.
   */
  type: SelectedItemType
  categoryName: string
}

/**
 * The open type goes on to the list of choices at the end, which leaves it out and changes its
 * heading to the one for other products.
 */
const ProductText = ({ item, type, categoryName }: ProductProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PURCHASE" })
  return (
    <Stack padding={16} gap={24}>
      <Stack
        alignSelf="center"
        radius="round"
        paddingVertical={4}
        paddingHorizontal={16}
        style={{ backgroundColor: CHOICE_COLORS[type] }}
      >
        <Text font="bodyMdBold" color="primaryInverse">
          {t(`CHOICE.${type}`)}
        </Text>
      </Stack>
      <Stack gap={4}>
        <Text font="h1" role="heading">
          {item[`${type}Title`]}
        </Text>
        <Text color="secondary">{t("BY_ORVIN")}</Text>
      </Stack>
      <Markdown content={item[type] ?? ""} />
      <ChoiceListSlider item={item} categoryName={categoryName} currentTypeSelected={type} />
    </Stack>
  )
}

/**
 * The link is the bare origin with no path to the product, so the message alone tells which
 * product is meant.
 */
const ShareProduct = ({ item, type, categoryName }: ProductProps) => {
  const { t } = useTranslation()
  // Read for the analytics event only; it changes nothing on the screen.
  const isPregnant = useCheckIfPregnant()
  return (
    <ShareButton
      options={{
        url: dynamicLinksOrigin,
        message: t("FAQ_PURCHASE.SHARE_MSG", { productName: item[`${type}Title`] }),
      }}
      onShared={method =>
        void logShareFaqPurchase({
          isPregnant,
          selectedChoiceType: type,
          itemId: item.id,
          itemCategory: categoryName,
          method,
        })
      }
    />
  )
}

/** One product that the curator recommends. */
const SelectedItemDetailScreen = () => {
  // Without parameters the page falls back to "proSuggestion" and an empty category name, which
  // goes to the analytics and to the next product opened from here.
  const { selectedChoiceType: type = "proSuggestion", categoryName = "" } = useScreenParams(
    HOME_STACK.SELECTED_ITEM_DETAIL_SCREEN,
  )
  // Stored by the list, which has loaded it.
  const item = useAppSelector(
    ({ faqPurchase }) => faqPurchase.selectedChoiceItem as ItemSuggestion | null,
  )
  const { top } = useSafeAreaInsets()
  const marginBottom = useMarginBottom(16)
  const { scrollY, scrollHandler } = useScrollHandler()
  // Moves the picture down as far as the page moves up: at offset 50 it sits 50 lower in a frame
  // that is 50 higher. The clamp ends this at 200, when the frame has left the screen, and holds
  // it at 0 for negative offsets.
  const translateY = scrollY.interpolate({
    inputRange: [0, COVER_HEIGHT],
    outputRange: [0, COVER_HEIGHT],
    extrapolate: "clamp",
  })
  // Null when the store holds no item, so one check covers both the text and the share button.
  const product = item && { item, type, categoryName }
  // The cover's frame and the back button don't depend on the product, so the reader can still
  // leave from the error. Both layers over the page use box-none, as either one alone would catch
  // the touches between the buttons.
  return (
    <Stack grow>
      <Animated.ScrollView
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: marginBottom }}
      >
        <Stack height={COVER_HEIGHT} color="accentTertiary" overflow="hidden" style={styles.cover}>
          <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY }] }]}>
            <Image source={item?.[`${type}ImageCover`]?.url} style={StyleSheet.absoluteFill} />
          </Animated.View>
        </Stack>
        {product ? (
          <ProductText {...product} />
        ) : (
          <EmptyListExplorer titleType="ERROR" descriptionType="ERROR" style={{ margin: 24 }} />
        )}
      </Animated.ScrollView>
      <Stack.Absolute top={top + 16} left={16} right={16} pointerEvents="box-none">
        <Stack.Row justify="space-between" pointerEvents="box-none">
          <BackButton variant="secondary" />
          {product && <ShareProduct {...product} />}
        </Stack.Row>
      </Stack.Absolute>
    </Stack>
  )
}

export default SelectedItemDetailScreen

const styles = StyleSheet.create({
  cover: { borderBottomLeftRadius: borderRadius.xl, borderBottomRightRadius: borderRadius.xl },
})
