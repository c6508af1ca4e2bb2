/*
 * Shows the recommended products of one item as a sideways row of cards, both on the item's page
 * and below an open product. Pressing a card puts the whole item in the store and then opens the
 * product page, whose route parameters carry just the chosen type and the category's name.
 */
import { useTranslation } from "react-i18next"

import type { ItemSuggestion, SelectedItemType } from "@/api/content/itemSuggestions"
import { Card } from "@/design/Card"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { inHome, toRoute } from "@/navigation/destinations"
import { push } from "@/navigation/navigate"
import { HOME_STACK } from "@/navigation/routes"
import { useAppDispatch } from "@/store/hooks"
import { faqPurchaseCreators } from "@/store/slices/faqPurchase"

import { CHOICE_COLORS, getChoices } from "./choices"

interface ChoiceListSliderProps {
  item: ItemSuggestion
  /**
   * Not shown here, only handed on to the product page.
   */
  categoryName: string
  /** The product that is open, which isn't listed. */
  currentTypeSelected?: SelectedItemType
}

/** The products that the curator recommends, side by side. */
export const ChoiceListSlider = ({
  item,
  categoryName,
  currentTypeSelected,
}: ChoiceListSliderProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAQ_PURCHASE" })
  const dispatch = useAppDispatch()
  const choices = getChoices(item, currentTypeSelected)
  // Drops the heading too when no product is left, for example when the open one was the only
  // choice.
  if (!choices.length) return null

  const open = (selectedChoiceType: SelectedItemType) => {
    // Has to happen before the push: the product page takes its item from the store and shows an
    // error if there is none.
    dispatch(faqPurchaseCreators.setSelectedChoice(item))
    const params = { selectedChoiceType, categoryName }
    // This list also stands on the product page itself. A push puts another copy of that route on
    // top, so going back returns to the product before.
    push(...toRoute(inHome(HOME_STACK.SELECTED_ITEM_DETAIL_SCREEN, params)))
  }
  // The margin of -16 cancels the padding of 16 around this list in both places, letting the cards
  // scroll to the screen's edges. The inner padding of 16 then brings the first card back under
  // the heading.
  return (
    <Stack gap={16}>
      <Text font="h2" role="heading">
        {t(currentTypeSelected ? "OTHER_SELECTION" : "ORVIN_SELECTION")}
      </Text>
      <Stack.Scroll
        horizontal
        showsHorizontalScrollIndicator={false}
        style={{ marginHorizontal: -16 }}
        contentContainerStyle={{ paddingHorizontal: 16, gap: 8 }}
      >
        {choices.map(({ type, title, picture }) => (
          <Card key={type} width={160} radius="lg" onPress={() => open(type)}>
            <Stack padding={4} style={{ backgroundColor: CHOICE_COLORS[type] }}>
              <Text font="bodySmBold" color="primaryInverse" align="center">
                {t(`CHOICE.${type}`)}
              </Text>
            </Stack>
            <Image source={picture} size={160} contentFit="contain" />
            <Stack height={48} justify="center" paddingHorizontal={8}>
              <Text font="bodyMdBold" align="center" numberOfLines={2}>
                {title}
              </Text>
            </Stack>
          </Card>
        ))}
      </Stack.Scroll>
    </Stack>
  )
}
