import type { CoParent, FamilyInvite } from "@/domain/user"

interface Reading<Data> {
  data?: Data
  isLoading: boolean
  isError: boolean
}

/** What the family account screen shows of the two things it reads. */
export const getFamilyView = (coparent: Reading<CoParent>, sent: Reading<FamilyInvite>) => {
  if (coparent.data?.email) return { view: "linked", coparent: coparent.data } as const
  if (sent.data?.targetEmail) return { view: "pending", invitation: sent.data } as const
  if (coparent.isError || sent.isError) return { view: "failed" } as const
  const isNothingShared = ![coparent, sent].some(({ isLoading, data }) => isLoading || data)
  return { view: "form", isNothingShared } as const
}

export type Introduction = "due" | "open" | "done"

/** The introduction opens once a visit, when it is sure that nothing is shared. */
export const nextIntroduction = (now: Introduction, isNothingShared: boolean): Introduction => {
  if (isNothingShared && now === "due") return "open"
  if (!isNothingShared && now === "open") return "done"
  return now
}
