/*
 * Checks how documents become cards when their relations arrive as bare ids, which recommendations
 * survive and in what order, and which address is chosen for a picture. The formatters are called
 * directly on small literal documents, so no request or app is needed.
 */
import {
  formatArticle,
  formatFolder,
  formatGuide,
  formatMasterclass,
  formatRecommendations,
  getBestImageOf,
} from "./contentCards"
import { formatRecommendationPayloadToItems } from "./contentFormatters"

/**
 * Has no slug, cover or authors, so a test that adds nothing sees the fallbacks.
 */
const COMMON = { id: 4, title: "Title", age_levels: [{ name: "0-3" }] }

test("what came only as an id is left out of a card", () => {
  const article = formatArticle({
    ...COMMON,
    slug: "slug",
    cover: 7,
    categories: [1, { id: 2, name: "Sleep", slug: "sleep" }],
    authors: [3, { id: 5, name: "Mila", image: 8 }],
    readingTime: "",
  })
  // Category 1 is a bare id and is dropped, which leaves only 2 in the list of ids.
  expect(article).toMatchObject({ type: "article", thumbnail: "", categoryIds: [2], slug: "slug" })
  // The matcher ignores undefined properties, so the unresolved image 8 needs no mention here.
  expect(article.authors).toEqual([{ id: 5, name: "Mila" }])
  expect(article.readingTime).toBeUndefined()
  expect(article).not.toHaveProperty("content")
  // Without categories the field stays undefined and doesn't become an empty list.
  expect(formatArticle({ ...COMMON, slug: "slug" }).categories).toBeUndefined()
})

test("the other kinds have a look without pictures and experts, too", () => {
  expect(formatGuide(COMMON)).toMatchObject({ theme: "theme1", thumbnail: "", slug: "" })
  expect(formatMasterclass(COMMON)).toMatchObject({ authors: [{ id: 0, name: "" }], thumbnail: "" })
  const folder = formatFolder({ ...COMMON, cover: 1, age_levels: [1, { name: "0-3" }] })
  expect(folder).toMatchObject({ thumbnail: "", logInfo: { age_levels: [{ name: "0-3" }] } })
})

test("recommendations keep their order and lose those without a document", () => {
  const items = formatRecommendationPayloadToItems([
    { relationTo: "program", value: { ...COMMON, id: 1 } },
    { relationTo: "guide", value: 2 },
    { relationTo: "video", value: { ...COMMON, id: 3 } },
    { relationTo: "post", value: { ...COMMON, id: 4, slug: "a" } },
  ])
  // Guide 2 is a bare id and the video isn't a kind that has a card, so 1 and 4 remain; a program
  // becomes a folder and a post an article.
  expect(formatRecommendations(items).map(({ type, id }) => [type, id])).toEqual([
    ["folder", 1],
    ["article", 4],
  ])
})

test.each([
  ["an address", "https://a/x.webp", "thumbnail", "https://a/x.webp"],
  ["an id", 7, "thumbnail", undefined],
  ["the next larger size", { sizes: { large: { url: "L" } }, url: "full" }, "thumbnail", "L"],
  ["no smaller size", { sizes: { thumbnail: { url: "T" } }, url: "full" }, "small", "full"],
  ["no empty address", { sizes: { small: { url: "" } }, url: "full" }, "small", "full"],
])("the best image of %s", (_, image, wanted, expected) => {
  // The search starts at the wanted size and only goes up: for "small" the thumbnail "T" is passed
  // over, and the full picture is the last resort.
  expect(getBestImageOf(image, wanted)).toBe(expected)
})
