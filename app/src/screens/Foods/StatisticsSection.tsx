/*
 * Sums up the child's foods in a single card: a block for each meta category with its categories,
 * then allergens, then the total. getFoodStatistics does the counting, and the small components
 * here only keep the rows aligned. The card and the button below it both lead to the screen of
 * introduced foods.
 */
import { type PropsWithChildren, type ReactNode, useMemo } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { Image } from "@/design/Image"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { JOURNALING_STACK } from "@/navigation/routes"
import { SectionTitle } from "@/trackers/home/SectionTitle"
import { openTool } from "@/trackers/openTool"

import { getFoodStatistics, type TastedFood } from "./foodLists"

/**
 * Shared by the pictures and the column that holds them, so a change keeps both in step.
 */
const PICTURE_SIZE = 40

/**
 * The column keeps its width of 40 without a picture, which lines the total up with the rows above
 * it.
 */
const RowItem = ({ picture, children }: PropsWithChildren<{ picture?: ReactNode }>) => (
  <Stack.Row align="center" gap={16}>
    <Stack width={PICTURE_SIZE}>{picture}</Stack>
    <Stack grow gap={8}>
      {children}
    </Stack>
  </Stack.Row>
)

/**
 * Each meta category brings its own line below it, so with no categories the card starts directly
 * with the allergens.
 */
const Rule = () => <Stack height={1} color="subtle" />

interface CategoryProps {
  name: string
  count: number
  /**
   * Stands after the count; the total puts its chevron here.
   */
  children?: ReactNode
}

const Category = ({ name, count, children }: CategoryProps) => (
  <Stack.Row align="center" gap={8}>
    <Text grow>{name}</Text>
    <Text font="bodyMdBold">{count}</Text>
    {children}
  </Stack.Row>
)

interface StatisticsSectionProps {
  childId: number
  foods: readonly TastedFood[]
}

/** How many foods of each kind the child knows. */
export const StatisticsSection = ({ childId, foods }: StatisticsSectionProps) => {
  const { t } = useTranslation()
  // No tastings are passed in, so the counts rest on what each TastedFood carries. The memo
  // recounts only when the foods array changes identity.
  const { metaCategories, allergensCount, totalCount } = useMemo(
    () => getFoodStatistics(foods),
    [foods],
  )
  const openIntroduced = () =>
    openTool(JOURNALING_STACK.FOOD_DIVERSIFICATION_INTRODUCED_SCREEN, { childId })
  return (
    <Stack gap={16}>
      <SectionTitle>{t("FOOD_DIVERSIFICATION.HOME.STATISTICS.TITLE")}</SectionTitle>
      <Card gap={16} padding={16} onPress={openIntroduced}>
        {metaCategories.map(({ id, image, categories }) => (
          <Stack key={id} gap={16}>
            <RowItem picture={<Image source={image} size={PICTURE_SIZE} contentFit="contain" />}>
              {categories.map(category => (
                <Category key={category.id} {...category} />
              ))}
            </RowItem>
            <Rule />
          </Stack>
        ))}
        <RowItem picture={<Pictogram name="FoodAllergens" size={PICTURE_SIZE} />}>
          <Category
            name={t("FOOD_DIVERSIFICATION.HOME.STATISTICS.ALLERGENS")}
            count={allergensCount}
          />
        </RowItem>
        <Rule />
        <RowItem>
          <Category name={t("COMMON.TOTAL")} count={totalCount}>
            <Icon name="chevron_right" size={20} color="secondary" />
          </Category>
        </RowItem>
      </Card>
      <Button
        variant="subtle"
        label={t("FOOD_DIVERSIFICATION.HOME.STATISTICS.CTA")}
        onPress={openIntroduced}
      />
    </Stack>
  )
}
