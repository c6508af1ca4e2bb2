/*
 * Shows one food from the catalogue with its tags, its texts, the latest score and the child's
 * tastings. The catalogue holds back the whole page, while the tastings hold back just the score
 * and the history, so the texts can be read before the tastings are there. The screen owns the
 * sheet for adding a tasting, and the history owns the one for editing. A food that isn't found
 * gives an error with a retry of the catalogue.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Gradient } from "@/design/Gradient"
import { Image } from "@/design/Image"
import { getReadState, Loaded } from "@/design/Loaded"
import { Markdown } from "@/design/markdown/Markdown"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import type { Kid } from "@/domain/user"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { createChildScreen } from "@/trackers/child/createChildScreen"
import { SectionTitle } from "@/trackers/home/SectionTitle"

import { AddFoodBottomSheet } from "./AddFoodBottomSheet"
import { EditFoodBottomSheet } from "./EditFoodBottomSheet"
import { FeelingCard } from "./FeelingCard"
import { FoodTag } from "./FoodTag"
import { hasReaction, type TastedFood, type Tasting } from "./foodLists"
import { HistoryCard } from "./HistoryCard"
import { logFoodView } from "./openFood"
import { FOOD_TOOL } from "./register"
import { type Foods, useFoods } from "./useFoods"

/**
 * 4 more than the picture, which leaves 2 above and 2 below it.
 */
const HEADER_HEIGHT = 208
const PICTURE_SIZE = 204
/**
 * On a window 400 wide this is 600. Half of it hangs below the header, so the glow's centre lies
 * on the header's bottom edge, and 600 / 2.25 hangs out on the right, which puts the centre about
 * 33 inside that edge.
 */
const GLOW = 1.5 * DEVICE_CONSTANTS.WINDOW_WIDTH

/**
 * The glow is larger than the header and reaches beyond it, so pointerEvents lets touches through
 * to what lies beneath. The image comes after it and is drawn on top.
 */
const Picture = ({ source }: { source: string }) => (
  <Stack height={HEADER_HEIGHT} align="center" justify="center">
    <Stack.Absolute
      right={-GLOW / 2.25}
      bottom={-GLOW / 2}
      width={GLOW}
      height={GLOW}
      accentScope="mandarin"
      pointerEvents="none"
    >
      <Gradient.Radial style={{ flex: 1 }}>
        <Gradient.Stop offset="0" color="accentTertiary" />
        <Gradient.Stop offset="1" color="secondary" />
      </Gradient.Radial>
    </Stack.Absolute>
    <Image source={source} size={PICTURE_SIZE} contentFit="contain" />
  </Stack>
)

interface FoodProps {
  food: TastedFood
  child: Kid
  onAddPress: () => void
}

/**
 * Lists the saved tastings, or offers to add the first one. The cards get the food added to each
 * tasting, because the edit sheet needs its name.
 */
const HistorySectionDetail = ({ food, child, onAddPress }: FoodProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.DETAIL" })
  // Both the switch and the content of the edit sheet: a pressed card sets it and opens the sheet,
  // and closing sets it back to undefined.
  const [edited, setEdited] = useState<Tasting>()
  return (
    <Stack gap={16}>
      <SectionTitle>{t("HISTORICAL.TITLE")}</SectionTitle>
      {food.saved.length ? (
        <Stack gap={8}>
          {food.saved.map(tasting => (
            <HistoryCard key={tasting.id} tasting={{ ...tasting, food }} onPress={setEdited} />
          ))}
        </Stack>
      ) : (
        <>
          <Text align="center" color="secondary">
            {t("HISTORICAL.EMPTY.DESCRIPTION", { name: child.firstName })}
          </Text>
          <Button
            label={t("HISTORICAL.EMPTY.CTA")}
            rightIcon={{ name: "add" }}
            onPress={onAddPress}
          />
        </>
      )}
      <EditFoodBottomSheet tasting={edited} onClose={() => setEdited(undefined)} />
    </Stack>
  )
}

/**
 * Pairs of a key under SECTIONS and the field of the food that holds the text, in the order shown.
 * The const assertion keeps the field names as literal types, so food[field] can be checked.
 */
const TEXTS = [
  ["DESCRIPTION", "description"],
  ["HOW_TO_INTRODUCE", "howToIntroduce"],
  ["BENEFITS", "benefits"],
] as const

const FoodDetail = ({
  food,
  child,
  onAddPress,
  tastingList,
}: FoodProps & Pick<Foods, "tastingList">) => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.DETAIL" })
  // False until the tastings are read, and undefined when none is saved; both hide the card. It
  // takes the first entry, so saved has to begin with the newest.
  const newest = getReadState(tastingList) === "read" && food.saved.at(0)
  // Runs after mounting and again when food is another object, even one with the same id.
  useEffect(() => logFoodView(food), [food])
  // Without a picture there is no header to keep the name apart from the bar, so a margin of 16
  // does it.
  return (
    <Stack gap={24} marginTop={food.image ? 0 : 16}>
      {food.image && <Picture source={food.image} />}
      <Stack gap={12}>
        <Text font="h1" role="heading">
          {food.name}
        </Text>
        <Stack.Row gap={8} style={{ flexWrap: "wrap" }}>
          <FoodTag type="season" season={food.season} />
          {food.allergen && <FoodTag type="allergen" />}
          <FoodTag type="fromMonth" fromMonth={food.fromMonth} />
        </Stack.Row>
        <Button label={t("CTA_ADD")} rightIcon={{ name: "add" }} onPress={onAddPress} />
      </Stack>
      {newest && (
        <FeelingCard
          isIntroduced
          isAllergic={hasReaction(food)}
          selectedFeeling={newest.score}
          withUnselectedOpacity
        />
      )}
      {TEXTS.map(([title, field]) => (
        <Stack key={field} gap={8}>
          <Text font="h2" role="heading">
            {t(`SECTIONS.${title}`)}
          </Text>
          <Markdown content={food[field]} />
        </Stack>
      ))}
      <Loaded reading={tastingList}>
        <HistorySectionDetail food={food} child={child} onAddPress={onAddPress} />
      </Loaded>
    </Stack>
  )
}

/** One food: what it is, how to give it, and how the child took it. */
export default createChildScreen(FOOD_TOOL, ({ child }) => {
  const { top, bottom } = useSafeAreaInsets()
  const { foodId } = useScreenParams(JOURNALING_STACK.FOOD_DIVERSIFICATION_DETAIL_SCREEN)
  const { catalogue, foods, tastingList } = useFoods(child)
  // Kept at this level because two buttons open the same sheet: the one under the tags and the one
  // in an empty history.
  const [isAdding, setIsAdding] = useState(false)
  // The param can be a text, so "12" has to become 12 to match. A missing or unreadable id becomes
  // NaN, which equals no id, and the error is shown.
  const food = foods.find(({ id }) => id === Number(foodId))
  // The bar is raised with zIndex because the glow reaches above the header: in the example of 600
  // its top is 300 over the header's bottom edge, and the header is just 208 high. The add sheet
  // stays outside the scroll view and needs a food to exist.
  return (
    <>
      <Stack.Scroll
        paddingTop={top + 16}
        paddingHorizontal={16}
        paddingBottom={bottom + 24}
        contentContainerStyle={{ flexGrow: 1 }}
        showsVerticalScrollIndicator={false}
      >
        <NavBar style={{ zIndex: 1 }} />
        <Loaded reading={catalogue}>
          {food ? (
            <FoodDetail
              food={food}
              child={child}
              tastingList={tastingList}
              onAddPress={() => setIsAdding(true)}
            />
          ) : (
            <EmptyListExplorer
              titleType="ERROR"
              descriptionType="ERROR"
              onRetry={catalogue.refetch}
            />
          )}
        </Loaded>
      </Stack.Scroll>
      {food && (
        <AddFoodBottomSheet
          food={food}
          childId={child.id}
          isVisible={isAdding}
          onClose={() => setIsAdding(false)}
        />
      )}
    </>
  )
})
