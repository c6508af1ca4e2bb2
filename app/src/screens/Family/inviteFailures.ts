import { readField } from "@/api/http/errors"

export type InviteFailure = "PENDING" | "ALREADY_SHARED" | "CANNOT_INVITE_YOURSELF" | "GENERIC"

/** The server's messages, word for word. */
const FAILURES = new Map<unknown, InviteFailure>([
  ["1 pending invite already existing", "PENDING"],
  ["1 pending invite for this email", "PENDING"],
  ["This family already count more than one member", "ALREADY_SHARED"],
  ["User is already in a shared account", "ALREADY_SHARED"],
  ["Invite cant be sent to oneself", "CANNOT_INVITE_YOURSELF"],
  ["Cannot invite yourself", "CANNOT_INVITE_YOURSELF"],
])

const readAnswer = (error: unknown) =>
  readField(readField(error, "response"), "data") ?? readField(error, "data")

/** The two accounts belong to different languages, which can't share. */
export const isCrossLocale = (error: unknown) =>
  readField(readField(readAnswer(error), "error"), "code") === "FAMILY_INVITE_INVALID_COUNTRY"

/** Names the texts below `FAMILY_ACCOUNT.ERROR` that tell why an invitation wasn't sent. */
export const getInviteFailure = (error: unknown): InviteFailure =>
  FAILURES.get(readField(readAnswer(error), "message")) ?? "GENERIC"
