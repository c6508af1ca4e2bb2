/*
 * Checks how raw recipes are formatted, how the filter tags are collected from them and how the
 * filters combine. The fixtures go through the real formatters, so the tests cover the path from
 * payload to filtered list. Three shared recipes and the tags derived from them serve most of the
 * cases.
 */
import { formatRecipeHit, formatRecipePayloadToRecipe, type Recipe } from "@/api/content/recipes"

import { filterRecipes, getFilters, RECIPE_FILTERS } from "./recipeFilters"

const VEGAN = { id: 2, name: "Vegan" }
const NO_EGG = { id: 4, name: "Egg free" }

/**
 * The fields given override the defaults, so a test names only what matters to it.
 */
const recipe = (fields: object): Recipe =>
  formatRecipePayloadToRecipe({ id: 1, ageMin: 6, ageDisplay: "", type: "savory", ...fields })

/**
 * Soup lists Egg free (4) before Vegan (2), so the expected order of the tags proves the sorting.
 */
const SOUP = recipe({ id: 1, ageMin: 12, ageDisplay: "A", foodRestrictions: [NO_EGG, VEGAN] })
const MASH = recipe({ id: 2, ageMin: 6, ageDisplay: "B", foodRestrictions: [NO_EGG] })
/**
 * Shares the age of 12 with the soup under another name; the tag has to keep "A", the first one
 * met.
 */
const CAKE = recipe({ id: 3, ageMin: 12, ageDisplay: "C", type: "sweet" })
const RECIPES = [SOUP, MASH, CAKE]
const tags = getFilters(RECIPES)

test("what a recipe lacks or names unknown gets a sound value", () => {
  // The bare 4 is dropped, while the entry without a name stays with an empty one.
  const foodRestrictions = [4, VEGAN, { id: 9 }]
  expect(recipe({ type: "drink", season: "monsoon", cover: 7, foodRestrictions })).toMatchObject({
    title: "",
    type: "fingerFood",
    season: "all",
    cover: undefined,
    foodRestrictions: [VEGAN, { id: 9, name: "" }],
  })
})

test("the tags are those of all recipes, each once and in order", () => {
  expect(tags).toEqual({
    ageRestrictions: [
      { id: 6, name: "B" },
      { id: 12, name: "A" },
    ],
    foodRestrictions: [VEGAN, NO_EGG],
  })
  // This is the state before the list has loaded.
  expect(getFilters(undefined)).toEqual({ ageRestrictions: [], foodRestrictions: [] })
})

// The columns are the case, the chosen ages, the chosen restrictions and the ids that remain. Age
// 12 alone leaves 1 and 3 and Egg free alone leaves 1 and 2, so together they leave 1. A flag set
// back to false counts as no choice.
test.each([
  ["nothing", {}, {}, [1, 2, 3]],
  ["either age", { 6: true, 12: true }, {}, [1, 2, 3]],
  ["both restrictions", {}, { 2: true, 4: true }, [1]],
  ["an age and a restriction", { 12: true }, { 4: true }, [1]],
  ["a restriction, and an age that was taken back", { 6: false }, { 4: true }, [1, 2]],
])("%s chosen", (_, ages, restrictions, ids) => {
  const selected = {
    [RECIPE_FILTERS.AGE_RESTRICTION]: ages,
    [RECIPE_FILTERS.FOOD_RESTRICTION]: restrictions,
  }
  expect(filterRecipes(RECIPES, { tags, selected }).map(({ id }) => id)).toEqual(ids)
})

test("what a search has found is filtered by the names of its restrictions", () => {
  const { id: _, cover: __, photo: ___, ...fields } = SOUP
  // A hit carries its restrictions as plain names, unlike the payload with its ids.
  const hit = (entryId: number, ...foodRestrictions: string[]) =>
    formatRecipeHit({ ...fields, entryId, id: `r-${entryId}`, foodRestrictions })
  // By their places in the hit's list the wrong one would stay.
  const hits = [hit(1, "Gluten free", "Nut free", "Dairy free"), hit(2, "Vegan")]
  // Id 2 stands for Vegan in the tags, and only the second hit has that name.
  const selected = { [RECIPE_FILTERS.FOOD_RESTRICTION]: { 2: true } }
  expect(filterRecipes(hits, { tags, selected }).map(({ id }) => id)).toEqual([2])
  expect(filterRecipes([...hits, CAKE], { type: "sweet", tags, selected: {} })).toEqual([CAKE])
})
