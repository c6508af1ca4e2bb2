import { useMemo, useState } from "react"

import type { CycleData } from "@/domain/cycle"

import { getInitialMarkedDates, type MarkedDates, markedToCycles } from "./markedDates"

interface Marks {
  /** Those with which each stored cycle was first seen. */
  stored: ReadonlyMap<CycleData["id"], MarkedDates>
  markedDates: MarkedDates
}

const addCycles = ({ stored, markedDates }: Marks, cycles: readonly CycleData[]): Marks => {
  const added = cycles.map(cycle => [cycle.id, getInitialMarkedDates(cycle)] as const)
  return {
    stored: new Map([...stored, ...added]),
    markedDates: Object.assign({}, markedDates, ...added.map(([, marks]) => marks)),
  }
}

const isSame = (one: MarkedDates, other: MarkedDates) =>
  JSON.stringify(markedToCycles(one)) === JSON.stringify(markedToCycles(other))

/** Takes away what another phone has deleted or replaced. */
const removeCycles = ({ stored, markedDates }: Marks, ids: readonly CycleData["id"][]): Marks => {
  const days = new Set(ids.flatMap(id => Object.keys(stored.get(id) ?? {})))
  return {
    stored: new Map([...stored].filter(([id]) => !ids.includes(id))),
    markedDates: Object.fromEntries(Object.entries(markedDates).filter(([day]) => !days.has(day))),
  }
}

/** Only what differs, so that nothing is undone that another phone has changed meanwhile. */
export const getReplacement = ({ stored, markedDates }: Marks) => {
  const getKey = (period: object) => JSON.stringify(period)
  const periods = markedToCycles(markedDates)
  const marked = new Set(periods.map(getKey))
  const known = [...stored].map(([id, marks]) => ({ id, keys: markedToCycles(marks).map(getKey) }))
  const unchanged = new Set(known.flatMap(({ keys }) => keys))
  return {
    newCycles: periods.filter(period => !unchanged.has(getKey(period))),
    oldCycles: known
      .filter(({ keys }) => !keys.every(key => marked.has(key)))
      .map(({ id }) => String(id)),
  }
}

/** The periods of the stored cycles, as the user changes them; older ones join as they are read. */
export const useCycleMarks = (cycles: readonly CycleData[]) => {
  const [marks, setMarks] = useState(() =>
    addCycles({ stored: new Map(), markedDates: {} }, cycles),
  )
  const { stored, markedDates } = marks
  const gone = [...stored.keys()].filter(known => !cycles.some(({ id }) => id === known))
  const unseen = cycles.filter(({ id }) => !stored.has(id))
  if (gone.length + unseen.length > 0) setMarks(addCycles(removeCycles(marks, gone), unseen))

  const isChanged = useMemo(
    () => !isSame(markedDates, Object.assign({}, ...stored.values())),
    [markedDates, stored],
  )
  return {
    markedDates,
    setMarkedDates: (changed: MarkedDates) => setMarks({ stored, markedDates: changed }),
    isChanged,
    /** What the service has to replace by the marks. */
    getReplacement: () => getReplacement(marks),
  }
}
