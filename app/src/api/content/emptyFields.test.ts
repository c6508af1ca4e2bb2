/*
 * Checks how null fields are dropped from service answers and how a list survives an entry that
 * can't be formatted.
 */
import { dropEmptyFields, formatReadable } from "./emptyFields"

jest.mock("@/platform/vendors/crashReporting", () => ({ captureException: jest.fn() }))

test("null counts as missing, but for what stands at one place of two lists", () => {
  const answer = {
    hits: [
      null,
      { title: null, duration: null, authorNames: ["Mila", "Leo"], authorImages: [null, "leo"] },
    ],
    next: null,
  }
  expect(dropEmptyFields(answer)).toStrictEqual({
    hits: [{ title: "", authorNames: ["Mila", "Leo"], authorImages: [null, "leo"] }],
  })
  expect(dropEmptyFields(null)).toBeNull()
})

test("one bad entry doesn't spoil its list", () => {
  // The middle entry has no title, so toUpperCase throws on undefined and that entry alone is left
  // out.
  const titles = [{ title: "Sleep" }, {}, { title: "Food" }] as { title: string }[]
  expect(formatReadable(titles, ({ title }) => title.toUpperCase())).toEqual(["SLEEP", "FOOD"])
})
