import type { Journal } from "../journal.ts"

export type DatedRecord = { id: number } & Record<string, unknown>

export interface Window {
  start: number
  end: number
  order: "ASC" | "DESC"
}

interface Entry {
  time: number
  id: number
}

const comesBefore = (one: Entry, other: Entry) => one.time - other.time || one.id - other.id

/** Index of the first entry that is not before `target`. */
const placeOf = (entries: Entry[], target: Entry) => {
  let low = 0
  let high = entries.length
  while (low < high) {
    const middle = (low + high) >>> 1
    if (comesBefore(entries[middle]!, target) < 0) low = middle + 1
    else high = middle
  }
  return low
}

export type DatedList = ReturnType<typeof createDatedList>

/** The records of one kind, found by owner and time however many there are. */
export const createDatedList = (
  journal: Journal,
  name: string,
  ownerField: string,
  dateField: string,
) => {
  const records = journal.collection<DatedRecord>(name)
  /** Per owner, oldest first. */
  const index = new Map<number, Entry[]>()

  const entryOf = (record: DatedRecord): Entry => ({
    // A text with a day only counts as midnight UTC.
    time: Date.parse(String(record[dateField])),
    id: record.id,
  })
  const entriesOf = (record: DatedRecord) => {
    const owner = Number(record[ownerField])
    const entries = index.get(owner) ?? []
    index.set(owner, entries)
    return entries
  }
  const addToIndex = (record: DatedRecord) => {
    const entries = entriesOf(record)
    const entry = entryOf(record)
    entries.splice(placeOf(entries, entry), 0, entry)
  }
  const removeFromIndex = (record: DatedRecord) => {
    const entries = entriesOf(record)
    entries.splice(placeOf(entries, entryOf(record)), 1)
  }
  const read = (entries: Entry[]) => entries.map(({ id }) => records.get(id)!)

  for (const record of records.all()) entriesOf(record).push(entryOf(record))
  for (const entries of index.values()) entries.sort(comesBefore)

  const remove = (id: number) => {
    const record = records.get(id)
    if (!record) return
    removeFromIndex(record)
    records.delete(id)
  }

  return {
    get: (id: number) => records.get(id),

    /** Oldest first. */
    all: (owner: number) => read(index.get(owner) ?? []),

    /**
     * The records from `start` to `end`, both included. Newest first, the next older record comes
     * along: the app takes it as the sign that there is older history.
     */
    window(owner: number, { start, end, order }: Window) {
      const entries = index.get(owner) ?? []
      const first = placeOf(entries, { time: start, id: 0 })
      const last = placeOf(entries, { time: end, id: Number.POSITIVE_INFINITY })
      if (order === "ASC") return read(entries.slice(first, last))
      return read(entries.slice(Math.max(0, Math.min(first, last) - 1), last)).reverse()
    },

    add(fields: Record<string, unknown>) {
      const record = { ...fields, id: records.nextId() }
      addToIndex(record)
      return records.set(record.id, record)
    },

    replace(record: DatedRecord) {
      const former = records.get(record.id)
      if (former) removeFromIndex(former)
      addToIndex(record)
      return records.set(record.id, record)
    },

    remove,

    removeAll(owner: number) {
      for (const { id } of [...(index.get(owner) ?? [])]) remove(id)
    },
  }
}
