import type { Food, FoodCategory } from "@/api/foods"
import type { FoodMeasure } from "@/api/tastings"

/** A food with the child's tastings of it, newest first. */
export interface TastedFood extends Food {
  saved: FoodMeasure[]
}

export interface Tasting extends FoodMeasure {
  food: Food
}

export const enrichFood = (
  foods: readonly Food[],
  tastings: readonly FoodMeasure[],
): TastedFood[] => {
  const byFood = new Map<number, FoodMeasure[]>()
  for (const tasting of tastings)
    byFood.set(tasting.foodId, [...(byFood.get(tasting.foodId) ?? []), tasting])
  return foods.map(food => ({ ...food, saved: byFood.get(food.id) ?? [] }))
}

interface SortOptions<Item> {
  foodList: Item[]
  /** Sorts tasted foods to the end. */
  withTrailingIntroducedFood?: boolean
}

/** Sorts in place: by age, then as the editors say, else by name. */
export const sortFoodDiversificationResults = <Item extends Food & { saved?: FoodMeasure[] }>({
  foodList,
  withTrailingIntroducedFood = false,
}: SortOptions<Item>) =>
  foodList.sort((one, other) => {
    const isTasted = Number(!!one.saved?.length) - Number(!!other.saved?.length)
    if (withTrailingIntroducedFood && isTasted) return isTasted
    if (one.fromMonth !== other.fromMonth) return one.fromMonth - other.fromMonth
    if (one.order === null || other.order === null || one.order === other.order)
      return one.name.localeCompare(other.name)
    return one.order - other.order
  })

interface Selection {
  foodMeasures: readonly FoodMeasure[]
  foodList: readonly Food[]
  /** Includes tasted foods, at the end. */
  withTrailingIntroducedFood?: boolean
  /** Returns nothing while the tastings aren't loaded. */
  isPending?: boolean
}

const select = (
  { foodMeasures, foodList, withTrailingIntroducedFood, isPending }: Selection,
  isWanted: (food: Food) => boolean,
) => {
  if (isPending) return []
  const foods = enrichFood(foodList.filter(isWanted), foodMeasures)
  return sortFoodDiversificationResults({
    foodList: withTrailingIntroducedFood ? foods : foods.filter(({ saved }) => !saved.length),
    withTrailingIntroducedFood,
  })
}

export const getFoodToIntroduce = ({
  withAllergens = false,
  ...selection
}: Selection & { withAllergens?: boolean }) =>
  select(selection, ({ allergen }) => withAllergens || !allergen)

export const getFoodAllergen = (selection: Selection) =>
  select(selection, ({ allergen }) => allergen)

/** The foods that the child has tasted, the latest first. */
export const getIntroducedFood = (foods: readonly TastedFood[]) =>
  foods
    .filter(({ saved }) => saved.length)
    .sort((one, other) => other.saved[0].date.localeCompare(one.saved[0].date))

/** The tastings whose food is in the list, newest first. */
export const getTastings = (foods: readonly Food[], tastings: readonly FoodMeasure[]) => {
  const byId = new Map(foods.map(food => [food.id, food]))
  return tastings.flatMap((tasting): Tasting[] => {
    const food = byId.get(tasting.foodId)
    return food ? [{ ...tasting, food }] : []
  })
}

/** The categories of a list, each once, in the order in which they first appear. */
export const getCategories = (foods: readonly Food[]): FoodCategory[] => [
  ...new Map(foods.map(({ foodCategory }) => [foodCategory.id, foodCategory])).values(),
]

const byOrder = (one: { order: number }, other: { order: number }) => one.order - other.order

/** How many foods the child has tasted, by category. */
export const getFoodStatistics = (foods: readonly TastedFood[]) => {
  const tasted = foods.filter(({ saved }) => saved.length)
  const categories = getCategories(foods).sort(byOrder)
  const metaCategories = new Map(
    categories.map(({ foodMetaCategory }) => [foodMetaCategory.id, foodMetaCategory]),
  )
  return {
    metaCategories: [...metaCategories.values()].sort(byOrder).map(({ id, image }) => ({
      id,
      image,
      categories: categories
        .filter(({ foodMetaCategory }) => foodMetaCategory.id === id)
        .map(category => ({
          id: category.id,
          name: category.name,
          count: tasted.filter(({ foodCategory }) => foodCategory.id === category.id).length,
        })),
    })),
    allergensCount: tasted.filter(({ allergen }) => allergen).length,
    totalCount: tasted.length,
  }
}

export type FoodStatistics = ReturnType<typeof getFoodStatistics>

/** Whoever feeds the child next has to know, however well a later tasting went. */
export const hasReaction = ({ saved }: Pick<TastedFood, "saved">) =>
  saved.some(({ allergicReaction }) => allergicReaction)

/** What a food's card says of it. */
export const getFoodCardType = (food: Pick<TastedFood, "saved">) => {
  if (!food.saved.length) return "toIntroduce"
  return hasReaction(food) ? "allergic" : "introduced"
}
