/*
 * Decides which programmes suit a family, by the children's ages and the week of pregnancy. The
 * hook joins this check with the programme list and the user's current therapies, and returns a
 * function that takes the family.
 */
import { type TherapyProgram, useTherapyList } from "@/api/therapies"
import { THERAPY_TARGET } from "@/api/therapyRecords"
import { getAgeInMonths, getBirthInformation } from "@/domain/dates"
import type { Kid, Pregnancy } from "@/domain/user"
import { useSelectCurrentTherapies } from "@/store/slices/user"

export interface Family {
  children?: readonly Kid[]
  pregnancy?: Pregnancy
}

const MATCHES: Record<string, (family: Family) => boolean> = {
  // One child of at most 27 days is enough, or a pregnancy from week 33. A missing pregnancy
  // counts as 0 weeks.
  [THERAPY_TARGET.PATIENT]: ({ children = [], pregnancy }) =>
    children.some(({ birthDay }) => getBirthInformation(birthDay).totalDays < 28) ||
    (pregnancy?.amenorrheaWeeks ?? 0) >= 33,
  [THERAPY_TARGET.CHILD]: ({ children = [] }) =>
    children.some(({ birthDay }) => getAgeInMonths(birthDay) > 4),
}

/**
 * A missing or unknown target finds no rule, so it suits nobody.
 */
export const checkTherapyMatchPersona = ({ target = "" }: TherapyProgram, family: Family) =>
  MATCHES[target]?.(family) ?? false

/** Finds programmes that suit the family and that the user doesn't follow yet. */
export const useFindMatchingTherapies = (options?: { enabled?: boolean }) => {
  // Empty until there is data, so nothing matches before then.
  const { data: programs = [] } = useTherapyList(options)
  const followed = useSelectCurrentTherapies()
  return (family: Family) =>
    programs.filter(
      program =>
        checkTherapyMatchPersona(program, family) &&
        !followed.some(({ therapySlug }) => therapySlug === program.slug),
    )
}
