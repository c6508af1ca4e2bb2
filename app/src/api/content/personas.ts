import { useMemo } from "react"

import { getBirthInformation, getDiff } from "@/domain/dates"
import type { Kid } from "@/domain/user"
import { useSelectCurrentChildren, useSelectCurrentPregnancy } from "@/store/slices/user"

import { useAgeLevels } from "./categories"
import type { AgeLevel } from "./contentFormatters"

/** An age level of the library that somebody of the family is in. */
export type Persona = AgeLevel & {
  /** The months of each child, or those of the pregnancy. */
  subAges: number[]
  /** The children's ids, in the order of their ages. */
  kids: number[]
}

interface Family {
  children: readonly Pick<Kid, "id" | "birthDay">[]
  pregnancyStart?: string
  /** Adds the stage that follows each. */
  withNext: boolean
}

const startOf = ({ monthNumber = 0 }: AgeLevel) => monthNumber ?? 0

/** A life read backwards: the stage before a level in this list is the one that follows it. */
const orderStages = (ageLevels: readonly AgeLevel[]) =>
  [...ageLevels].sort(
    (one, other) =>
      Number(!!one.pregnancy) - Number(!!other.pregnancy) ||
      startOf(other) - startOf(one) ||
      one.id - other.id,
  )

/** The family's age levels along its life: the pregnancy first, then from the youngest child on. */
export const getPersonas = (
  ageLevels: readonly AgeLevel[],
  { children, pregnancyStart, withNext }: Family,
): Persona[] => {
  const stages = orderStages(ageLevels)
  const findStage = (isPregnancy: boolean, months: number) =>
    stages.findIndex(level => !!level.pregnancy === isPregnancy && startOf(level) <= months)

  const kids = children.map(({ id, birthDay }) => {
    const months = getBirthInformation(birthDay).totalMonths
    return { id, months, stage: findStage(false, months) }
  })
  const pregnancyMonths = pregnancyStart ? getDiff(Date.now(), pregnancyStart, "months") : undefined
  const pregnancyStage = pregnancyMonths === undefined ? -1 : findStage(true, pregnancyMonths)

  const placed = [pregnancyStage, ...kids.map(({ stage }) => stage)].filter(stage => stage >= 0)
  const wanted = new Set(withNext ? placed.flatMap(stage => [stage, stage - 1]) : placed)
  return [...wanted]
    .filter(stage => stage >= 0)
    .sort((one, other) => other - one)
    .map(stage => {
      const level = stages[stage]
      if (level.pregnancy) return { ...level, subAges: [pregnancyMonths ?? 0], kids: [] }
      const members = kids.filter(kid => kid.stage === stage)
      return {
        ...level,
        subAges: members.map(({ months }) => months),
        kids: members.map(({ id }) => id),
      }
    })
}

export const usePersonas = ({ withNext }: { withNext: boolean }) => {
  const ageLevels = useAgeLevels()
  const children = useSelectCurrentChildren()
  const { start: pregnancyStart } = useSelectCurrentPregnancy()
  return useMemo(
    () => getPersonas(Object.values(ageLevels ?? {}), { children, pregnancyStart, withNext }),
    [ageLevels, children, pregnancyStart, withNext],
  )
}
