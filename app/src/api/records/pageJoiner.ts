import type { DatedRecord, RecordId } from "./datedPages"

/**
 * Joins pages into one list. Of a record that several pages hold, the first copy stays. What it
 * finds out about a page it keeps, so that a change costs what the changed page costs.
 */
export const createPageJoiner = <Entity extends DatedRecord>() => {
  /** How many pages hold a record. */
  const counts = new Map<RecordId, number>()
  /** Of records that several pages hold, the page that shows it. */
  const shownBy = new Map<RecordId, Entity[]>()
  /** What each page shows. */
  let parts = new Map<Entity[], Entity[]>()

  const countPage = (page: Entity[], change: 1 | -1, moved: Set<RecordId>) => {
    for (const { id } of page) {
      const count = (counts.get(id) ?? 0) + change
      if (count) counts.set(id, count)
      else counts.delete(id)
      if (count > 1 || shownBy.has(id)) moved.add(id)
    }
  }

  const settle = (pages: Entity[][], moved: Set<RecordId>) => {
    for (const id of moved) shownBy.delete(id)
    for (const page of pages)
      for (const { id } of page) {
        if (!moved.has(id)) continue
        parts.delete(page)
        if (!shownBy.has(id)) shownBy.set(id, page)
      }
  }

  const getPart = (page: Entity[]) =>
    parts.get(page) ?? page.filter(({ id }) => (shownBy.get(id) ?? page) === page)

  return (pages: Entity[][]): Entity[] => {
    const current = new Set(pages)
    const moved = new Set<RecordId>()
    for (const page of parts.keys()) if (!current.has(page)) countPage(page, -1, moved)
    for (const page of pages) if (!parts.has(page)) countPage(page, 1, moved)
    if (moved.size) settle(pages, moved)
    parts = new Map(pages.map(page => [page, getPart(page)]))
    const joined: Entity[] = []
    return joined.concat(...parts.values())
  }
}
