import type { CoParent, FamilyInvite } from "@/domain/user"

/** What the family account screen shows of the two things it reads. */
export const getFamilyView = (
  coparent: CoParent | undefined,
  invitation: FamilyInvite | undefined,
  isRead: boolean,
) => {
  if (coparent?.email) return { view: "linked", coparent } as const
  if (invitation?.targetEmail) return { view: "pending", invitation } as const
  // Whoever began to fill in the form would lose it to what is read after all.
  if (!isRead) return { view: "unknown" } as const
  return { view: "form", isNothingShared: !coparent && !invitation } as const
}

export type Introduction = "due" | "open" | "done"

/** The introduction opens once a visit, when it is sure that nothing is shared. */
export const nextIntroduction = (now: Introduction, isNothingShared: boolean): Introduction => {
  if (isNothingShared && now === "due") return "open"
  if (!isNothingShared && now === "open") return "done"
  return now
}
