/*
 * Compares the page joiner with a plain one that starts afresh each time. A single joiner lives
 * through all rounds, because what it remembers between calls is under test.
 */
import { createPageJoiner } from "./datedPages"

type Page = { id: number }[]

const joinPlainly = (pages: Page[]) => {
  const seen = new Set<number>()
  return pages.flat().filter(({ id }) => !seen.has(id) && seen.add(id))
}

test("each record stands once, where the first page holds it, through any row of changes", () => {
  let seed = 7
  // The fixed seed gives the same numbers on each run, so a failure can be repeated.
  const random = (below: number) => {
    seed = (seed * 16807) % 2147483647
    return seed % below
  }
  const createPage = (): Page =>
    [...new Set(Array.from({ length: random(6) }, () => random(25)))].map(id => ({ id }))

  const join = createPageJoiner<Page[number]>()
  let pages: Page[] = []
  for (let round = 0; round < 3000; round++) {
    const action = random(10)
    if (action === 0) pages = pages.slice(0, random(pages.length + 1))
    else if (action < 4 && pages.length < 12) pages = [...pages, createPage()]
    else pages = pages.map(page => (random(5) === 0 ? createPage() : page))
    expect(join(pages)).toEqual(joinPlainly(pages))
  }
})
