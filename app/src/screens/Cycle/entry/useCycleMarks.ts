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

/** The periods of the stored cycles, as the user changes them; older ones join as they are read. */
export const useCycleMarks = (cycles: readonly CycleData[]) => {
  const [marks, setMarks] = useState(() =>
    addCycles({ stored: new Map(), markedDates: {} }, cycles),
  )
  const { stored, markedDates } = marks
  const unseen = cycles.filter(({ id }) => !stored.has(id))
  if (unseen.length > 0) setMarks(addCycles(marks, unseen))

  const isChanged = useMemo(
    () => !isSame(markedDates, Object.assign({}, ...stored.values())),
    [markedDates, stored],
  )
  return {
    markedDates,
    setMarkedDates: (changed: MarkedDates) => setMarks({ stored, markedDates: changed }),
    isChanged,
    /** What the service has to replace by the marks. */
    getReplacement: () => ({
      newCycles: markedToCycles(markedDates),
      oldCycles: [...stored.keys()].map(String),
    }),
  }
}
