/*
 * Checks how readPage joins searches, using a fake service that knows only how many hits each pass
 * has.
 */
import { readPage } from "./explorerSearch"

/**
 * Serves at most 20 hits a call: totals [19, 25] give 19 from pass 0 and 20 from pass 1, so 39 in
 * all.
 */
const serve = (totals: number[]) =>
  jest.fn(async ({ pass, offset }: { pass: number; offset: number }) => ({
    estimatedTotalHits: totals[pass],
    hits: Array.from({ length: Math.min(20, Math.max(0, totals[pass] - offset)) }, (_, place) => ({
      item: { entryId: offset + place, title: "" },
      indexUid: `pass${pass}`,
    })),
  }))

test.each([
  ["a full page goes on where it ended", [20, 5], 20, { pass: 0, offset: 20 }],
  ["a short one is filled with what fits others", [19, 25], 39, { pass: 1, offset: 20 }],
  ["nothing for the family still finds the rest", [0, 3], 3, undefined],
  ["one pass ends with its short page", [7], 7, undefined],
])("%s", async (_name, totals, count, next) => {
  const search = serve(totals)
  const page = await readPage(totals.length, search, { pass: 0, offset: 0 })
  expect(page.hits).toHaveLength(count)
  expect(page.next).toEqual(next)
})
