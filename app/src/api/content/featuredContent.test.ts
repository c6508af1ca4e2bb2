/*
 * Checks both ends of the featured content request: the family text is read back into its members,
 * and the documents of the answer are reduced to those with something to open.
 */
import { getFamilyAgesParams } from "./familyAges"
import { formatFeaturedContentListPayload, parseFamilyAgesFromParams } from "./featuredContent"

test("the family is told by its days", () => {
  const kidList = [{ id: 12, birthDay: "2026-01-02" }] as never
  const text = getFamilyAgesParams({ kidList, shouldUseBirthday: true })
  // Reading the text back also undoes the percent-encoding, so each member is plain JSON again.
  expect(parseFamilyAgesFromParams(text)).toEqual(['{"p":"","d":"2026-01-02","id":"12"}'])
  expect(parseFamilyAgesFromParams("")).toEqual([])
})

test("only what leads to something readable is featured", () => {
  const post = { relationTo: "post", value: { id: 3, title: "Sleep", slug: "sleep" } }
  const feature = (id: number, content: object[]) => ({ id, type: "child", content })
  // In feature 3 the first entry is a bare id. The readable post behind it doesn't help, as only
  // the first entry counts.
  const items = formatFeaturedContentListPayload({
    data: [
      feature(1, [post]),
      feature(2, []),
      feature(3, [{ relationTo: "post", value: 3 }, post]),
      feature(4, [{ relationTo: "static-content", value: { id: 1 } }]),
      // Audio is switched off.
      feature(5, [{ relationTo: "masterclass", value: { id: 1, title: "Listen" } }]),
    ] as never,
  })
  expect(items).toHaveLength(1)
  // The feature has no title, week or cover, so this also checks the values that fill in for them.
  expect(items[0]).toMatchObject({
    id: 1,
    title: "",
    weekNumber: null,
    cover: { url: "" },
    content: { type: "article", id: 3, slug: "sleep" },
  })
})
