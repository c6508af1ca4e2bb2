/*
 * Checks the pure list functions: which foods are selected and in what order, what a card says,
 * and how the statistics count. Small factories build the foods and tastings, and the tests share
 * one list of four foods whose ages, orders and allergen flags are chosen to reach the different
 * sorting branches.
 */
import type { Food } from "@/api/foods"
import { type FoodMeasure, sortTastings } from "@/api/tastings"

import {
  enrichFood,
  getFoodAllergen,
  getFoodCardType,
  getFoodStatistics,
  getFoodToIntroduce,
  getIntroducedFood,
} from "./foodLists"

/**
 * The order runs against the id: category 2 has -2 and sorts before category 1 with -1, while meta
 * category 1 still sorts before 2. Groups in the right order thus show that the meta categories
 * are sorted on their own.
 */
const category = (id: number, metaId: number) => ({
  id,
  name: `Category ${id}`,
  order: -id,
  foodMetaCategory: { id: metaId, order: metaId, image: "" },
})

const food = (id: number, fields: Partial<Food> = {}): Food => ({
  id,
  name: `Food ${id}`,
  season: "all",
  fromMonth: 4,
  image: "",
  description: "",
  howToIntroduce: "",
  benefits: "",
  allergen: false,
  chokingHazard: false,
  foodCategory: category(1, 1),
  order: id,
  ...fields,
})

const tasting = (id: number, foodId: number, date: string, allergicReaction = false) =>
  ({ id, foodId, childId: 1, date, day: date, score: null, allergicReaction }) as FoodMeasure

const carrot = food(1, { name: "Carrot", fromMonth: 6 })
/**
 * Without an order, each comparison with Pear at the same age falls back to the name.
 */
const pear = food(2, { name: "Pear", order: null })
const apple = food(3, { name: "Apple" })
const egg = food(4, { name: "Egg", allergen: true, foodCategory: category(2, 2) })
const foodList = [carrot, pear, apple, egg]
const names = (foods: Food[]) => foods.map(({ name }) => name)

test("what is left comes by age, then by name where the editors gave no order", () => {
  const foodMeasures = [tasting(1, apple.id, "2026-05-01")]
  expect(names(getFoodToIntroduce({ foodList, foodMeasures: [] }))).toEqual([
    "Apple",
    "Pear",
    "Carrot",
  ])
  // Apple is tasted and drops out. Egg and Pear both start at month 4 and compare by name, and
  // Carrot follows with month 6.
  expect(names(getFoodToIntroduce({ foodList, foodMeasures, withAllergens: true }))).toEqual([
    "Egg",
    "Pear",
    "Carrot",
  ])
  // Apple now stays but goes last, although its month 4 is lower than Carrot's 6: being tasted is
  // compared before age.
  const all = { foodList, foodMeasures, withTrailingIntroducedFood: true }
  expect(names(getFoodToIntroduce(all))).toEqual(["Pear", "Carrot", "Apple"])
  expect(names(getFoodAllergen(all))).toEqual(["Egg"])
  expect(getFoodAllergen({ ...all, isPending: true })).toEqual([])
})

test("a reaction stays with the food, whatever the next tasting was like", () => {
  // Egg's reaction lies in its older tasting, so looking at the newest one alone would give
  // "introduced".
  const tastings = sortTastings([
    tasting(7, egg.id, "2026-05-02"),
    tasting(9, egg.id, "2026-05-01", true),
    tasting(8, apple.id, "2026-05-03"),
  ])
  const foods = enrichFood(foodList, tastings)
  expect(foods.map(getFoodCardType)).toEqual([
    "toIntroduce",
    "toIntroduce",
    "introduced",
    "allergic",
  ])
  expect(names(getIntroducedFood(foods))).toEqual(["Apple", "Egg"])
})

test("a food that was tasted twice counts once", () => {
  const tastings = [tasting(2, egg.id, "2026-05-02"), tasting(1, egg.id, "2026-05-01")]
  const { metaCategories, allergensCount, totalCount } = getFoodStatistics(
    enrichFood(foodList, tastings),
  )
  expect({ allergensCount, totalCount }).toEqual({ allergensCount: 1, totalCount: 1 })
  // The outer list follows the meta categories. Only Egg is tasted, so category 1 counts 0 and
  // category 2 counts 1 despite two tastings.
  expect(metaCategories.map(({ categories }) => categories.map(({ count }) => count))).toEqual([
    [0],
    [1],
  ])
})
