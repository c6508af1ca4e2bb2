import type { CoParent, FamilyInvite } from "@/domain/user"

/** What the family account screen shows, from its two queries. */
export const getFamilyView = (
  coparent: CoParent | undefined,
  invitation: FamilyInvite | undefined,
  isRead: boolean,
) => {
  if (coparent?.email) return { view: "linked", coparent } as const
  if (invitation?.targetEmail) return { view: "pending", invitation } as const
  // The form isn't shown yet, as a late answer would replace it while the user is typing.
  if (!isRead) return { view: "unknown" } as const
  return { view: "form", isNothingShared: !coparent && !invitation } as const
}

export type Introduction = "due" | "open" | "done"

/** Opens the introduction once for each visit, as soon as it is known that nothing is shared. */
export const nextIntroduction = (now: Introduction, isNothingShared: boolean): Introduction => {
  if (isNothingShared && now === "due") return "open"
  if (!isNothingShared && now === "open") return "done"
  return now
}
