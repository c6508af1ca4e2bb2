/*
 * Checks the content rules that work without a screen: accents, destinations, the seen state,
 * guide pages, scroll turns and sentences for a voice. Most cases sit right at a border, one value
 * on each side, so a changed limit or comparison shows up here. Nothing is rendered or mocked;
 * each function gets plain values and its result is compared.
 */
import type { ViewedContent } from "@/api/content/viewedRecords"
import { parseMarkdown } from "@/design/markdown/parseMarkdown"
import { isRetracting } from "./explorer/retraction"
import { getPageTitle, removePageTitle, splitPages } from "./guide/pages"
import { getContentDestination } from "./openContent"
import { followScroll, START_OF_SCROLL } from "./reading/scrollTurns"
import { getSentences } from "./reading/spokenText"
import { checkIsSeen } from "./seen"
import { getAccentByArticle, getAccentByTheme, getAccentByTips } from "./thumbnails/accents"

// A second category can change the accent that the first has alone, and slugs are case-sensitive:
// "Postpartum" is treated as unknown. An empty list and a missing one differ, too.
test.each([
  [["postpartum", "sleep"], "mandarin"],
  [["sleep", "birthpreparation"], "sea"],
  [["postpartum"], "lilac"],
  [["Postpartum"], "mandarin"],
  [[], "mandarin"],
  [undefined, "neutral"],
])("an article of %p is %s", (slugs, accent) => {
  expect(getAccentByArticle({ categories: slugs?.map(slug => ({ slug })) })).toBe(accent)
})

test("guides and tips have their own colours", () => {
  // Every plain object inherits "toString", so this theme must give undefined and not the
  // inherited function.
  expect([undefined, "theme2", "toString"].map(theme => getAccentByTheme({ theme }))).toEqual([
    "neutral",
    "mandarin",
    undefined,
  ])
  expect(getAccentByTips({ type: "dailyTip", isPregnancy: true })).toBe("sea")
  expect(getAccentByTips({ type: "dailyTip" })).toBe("mandarin")
})

// The press origin is expected only for articles and guides. A folder opens by its id and has no
// destination once it has a slug, while an article needs the slug and a video its address.
test.each([
  ["article", { slug: "a" }, "postDetailScreen", { slug: "a", originInfo: "chat" }],
  ["article", {}, undefined, undefined],
  ["guide", { slug: "a" }, "guideSlider", { slug: "a", originInfo: "chat" }],
  ["folder", {}, "folderScreen", { folderId: 4 }],
  ["folder", { slug: "a" }, undefined, undefined],
  ["video", { url: "https://v" }, "videoPlayerScreen", { video: { id: 4, url: "https://v" } }],
  ["video", {}, undefined, undefined],
  ["weeklyTip", {}, "weeklyActivitiesScreen", { tipId: 4 }],
] as const)("a %s with %j opens %s", (type, item, screen, params) => {
  const destination = getContentDestination({ type, id: 4, pressOrigin: "chat", ...item })
  // Without a destination both values are undefined, which is how the rows expect a refusal.
  expect([destination?.screen, destination?.params]).toEqual([screen, params])
})

test("seen is what was read, or heard to its end", () => {
  // Only the parts these checks read are filled in, hence the cast. There are no guides in it, so
  // guide 1 must not be taken for article 1.
  const viewed = {
    posts: { 1: true },
    masterclasses: { 1: { completed: false }, 2: { completed: true } },
  } as unknown as ViewedContent
  const isSeen = (type: Parameters<typeof checkIsSeen>[0]["type"], id: number) =>
    checkIsSeen({ type, id }, viewed)
  expect([isSeen("article", 1), isSeen("article", 2), isSeen("guide", 1)]).toEqual([
    true,
    false,
    false,
  ])
  expect([isSeen("masterclass", 1), isSeen("masterclass", 2)]).toEqual([false, true])
  expect(isSeen("folder", 1)).toBe(false)
  // Before the views are known, nothing counts as seen.
  expect(checkIsSeen({ type: "article", id: 1 })).toBe(false)
})

test("a guide's pages begin at underscores, and with their titles", () => {
  // Underscores split even in the middle of a line, and the blank between two separators stays as
  // an empty page. Only a heading of the first level is a title, so the last page keeps its text
  // whole.
  const pages = splitPages("# One\ntext ____ # Two\n___\n\n___\n## Not a title")
  expect(pages).toEqual(["# One\ntext", "# Two", "", "## Not a title"])
  expect(pages.map(page => getPageTitle(page))).toEqual(["One", "Two", undefined, undefined])
  expect(pages.map(removePageTitle)).toEqual(["text", "", "", "## Not a title"])
  expect(splitPages(undefined)).toEqual([])
})

test("the tabs come on the way down and leave on the way up, past thirty points", () => {
  let scroll = START_OF_SCROLL
  // The limit counts from the last turning point and must be exceeded. From 500 up to 471 is 29
  // and changes nothing, 469 is 31 and hides the tabs. Then 469 is the new turning point: 499 is
  // exactly 30 further, and only 500 shows them again.
  const shown = [30, 31, 500, 471, 469, 480, 499, 500].map(offset => {
    scroll = followScroll(scroll, offset)
    return scroll.isDown
  })
  expect(shown).toEqual([false, true, true, true, false, false, false, true])
})

test("the header moves for jumps inside the list only", () => {
  // Three points are too few for a move and four are enough, in either direction. Without an
  // earlier offset, or from 0, even 200 points give undefined, which is neither of the two
  // directions.
  expect([
    isRetracting(100, 103),
    isRetracting(100, 104),
    isRetracting(104, 100),
    isRetracting(undefined, 200),
    isRetracting(0, 200),
  ]).toEqual([undefined, true, false, undefined, undefined])
})

test("a voice reads sentences without marks and pictures", () => {
  // The point in 37.5 must not end a sentence, while a closing quotation mark must. The headline
  // and the list items have no full stop and still stand alone; the picture leaves nothing, not
  // even its description.
  const text =
    '# Sleep\n\nAt **37.5 °C** call! "Really?" Yes.\n\n- one\n- two\n\n![A cradle](x.webp)'
  expect(getSentences(parseMarkdown(text))).toEqual([
    "Sleep",
    "At 37.5 °C call!",
    "“Really?”",
    "Yes.",
    "one",
    "two",
  ])
})
