import { memo, useState } from "react"
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { Card } from "@/design/Card"
import { IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { fitFont } from "@/design/titleFont"
import { DEVICE_CONSTANTS } from "@/design/tokens"

import { AddFoodBottomSheet } from "./AddFoodBottomSheet"
import { FoodPicture } from "./FoodPicture"
import { FoodTag } from "./FoodTag"
import { getFoodCardType, type TastedFood } from "./foodLists"
import { openFood } from "./openFood"

const PICTURE_SIZE = 64
/** In the narrowest card, that of a row. */
const NAME_WIDTH = (DEVICE_CONSTANTS.SCREEN_WIDTH - 32) / 2.3 - 24

interface FoodCardProps {
  food: TastedFood
  childId: number
  /** Whether to show if the child has tasted it. False while that isn't known. */
  withTag?: boolean
  style?: StyleProp<ViewStyle>
}

/** A food with its picture, and a button that adds a tasting. */
export const FoodCard = memo(({ food, childId, withTag = true, style }: FoodCardProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION" })
  const [isAdding, setIsAdding] = useState(false)
  const type = getFoodCardType(food)
  return (
    <Stack style={style}>
      <Card gap={8} padding={12} onPress={() => openFood({ foodId: food.id, childId })}>
        <Stack minHeight={32} paddingRight={32}>
          {withTag &&
            (type === "toIntroduce" ? (
              <FoodTag type="fromMonth" fromMonth={food.fromMonth} />
            ) : (
              <FoodTag type={type} />
            ))}
        </Stack>
        <Stack align="center">
          <FoodPicture food={food} size={PICTURE_SIZE} />
        </Stack>
        <Stack height={1} color="subtle" />
        <Text
          font={fitFont(food.name, NAME_WIDTH, "h3", "h4", "bodyMdBold", "bodySmBold")}
          numberOfLines={1}
        >
          {food.name}
        </Text>
        <Text font="bodySm" color="secondary">
          {/* The line is always there, so that all cards of a row have the same height. */}
          {food.allergen ? t("TAGS.ALLERGEN") : " "}
        </Text>
      </Card>
      <Stack.Absolute top={8} right={8}>
        <IconButton
          name="add"
          aria-label={`${t("ADD.TITLE")}: ${food.name}`}
          onPress={() => setIsAdding(true)}
        />
      </Stack.Absolute>
      <AddFoodBottomSheet
        food={food}
        childId={childId}
        isVisible={isAdding}
        onClose={() => setIsAdding(false)}
      />
    </Stack>
  )
})
