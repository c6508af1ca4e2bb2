/*
 * Checks where a message ends up in cached pages that run from newest to oldest, and that a known
 * message is replaced and not added twice. Pages are built from bare numbers and turned back into
 * numbers, so the expected results read as lists of ids.
 */
import { type MessagePages, putMessage, replaceMessage } from "./livePages"

interface Message {
  id: string | number
  createdAt: string
  text?: string
}

/**
 * at(5) is from 10:05, while at(9, 4) has the id 9 but is from 10:04, which gives two messages the
 * same time.
 */
const at = (id: number, minute = id): Message => ({
  id: String(id),
  createdAt: `2030-01-01T10:${String(minute).padStart(2, "0")}:00Z`,
})

/** Pages of messages that are named by their minutes. */
const pagesOf = (...pages: number[][]): MessagePages<Message> => ({
  pages: pages.map(ids => ({ data: ids.map(id => at(id)) })),
  pageParams: pages.map(() => undefined),
})
const idsOf = ({ pages }: MessagePages<Message>) =>
  pages.map(({ data }) => data.map(({ id }) => Number(id)))

/**
 * Counts down with both ends included: range(29, 10) has 20 ids, exactly a full page, so older
 * messages may exist that weren't read.
 */
const range = (from: number, to: number) =>
  Array.from({ length: from - to + 1 }, (_, index) => from - index)

test.each([
  ["into an empty room", pagesOf([]), at(5), [[5]]],
  ["the newest", pagesOf([4, 2], [1]), at(5), [[5, 4, 2], [1]]],
  ["swapped with the one before it", pagesOf([4, 2], [1]), at(3), [[4, 3, 2], [1]]],
  ["at the same time as another", pagesOf([4, 2]), at(9, 4), [[9, 4, 2]]],
  ["the oldest of all", pagesOf([4, 2]), at(1), [[4, 2, 1]]],
  ["older than what was read", pagesOf(range(29, 10)), at(1), [range(29, 10)]],
])("a message comes %s", (_, pages, message, ids) => {
  expect(idsOf(putMessage(pages, message))).toEqual(ids)
})

test("a message that is there already is replaced, whatever its id is made of", () => {
  // The id is a number here and a string in the pages.
  const changed = { ...at(2), id: 2, text: "changed" }
  for (const change of [putMessage<Message>, replaceMessage<Message>]) {
    const { pages } = change(pagesOf([4, 3], [2, 1]), changed)
    expect(pages[1]?.data[0]?.text).toBe("changed")
    expect(pages.flatMap(({ data }) => data)).toHaveLength(4)
  }
  expect(idsOf(replaceMessage(pagesOf([4]), at(9)))).toEqual([[4]])
})
