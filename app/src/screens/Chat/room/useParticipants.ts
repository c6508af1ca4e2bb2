/*
 * Builds one record of everybody in a room from four sources: the system, the user, the
 * professionals already loaded, and the writers found in the events. When a professional among the
 * writers has no loaded details, an effect requests them, and the record is made again once they
 * are there.
 */
import type { ChatUser, ParticipantsCollection } from "@qel/chat-kit"
import { useEffect, useMemo } from "react"

import { MESSAGES_PER_PAGE } from "@/api/chat/livePages"
import { useStaffUserInfo } from "@/api/chat/staffUserInfo"
import { useAppSelector } from "@/store/hooks"
import type { StaffUser } from "@/store/slices/staffUserInfo"

import { STAFF_PREFIX, SYSTEM } from "./formatEvents"

/** Someone of a room, with what is told of a professional. */
export type Participant = ChatUser & Pick<StaffUser, "profession" | "description">

const NOBODY = { avatar: null, isQel: false }

const isStaff = (id: string) => id.startsWith(STAFF_PREFIX)

/** What is missing in the second record is kept from the first. */
const complete = <Known extends object>(known: Known, newer?: Partial<Known>): Known => ({
  ...known,
  ...Object.fromEntries(Object.entries(newer ?? {}).filter(([, value]) => value != null)),
})

/** All who take part in a room, professionals with their details. */
export const useParticipants = (
  discussionId: number,
  lastEventId: string | undefined,
  writers: ParticipantsCollection,
): Record<string, Participant> => {
  const userId = useAppSelector(({ user }) => String(user.data.id ?? ""))
  const firstName = useAppSelector(({ user }) => user.data.firstName ?? "")
  const { staffUserRecord, mutate, isError } = useStaffUserInfo()
  // A plain boolean, so a new `writers` object alone doesn't set off the effect below.
  const isWanted = Object.keys(writers).some(id => isStaff(id) && !staffUserRecord[id])

  useEffect(() => {
    // `isError` holds back further requests after a failed one, as the missing professionals would
    // still be wanted.
    if (isWanted && !isError) mutate({ discussionId, lastEventId, limit: MESSAGES_PER_PAGE })
  }, [discussionId, lastEventId, isWanted, isError, mutate])

  return useMemo(() => {
    const staff = Object.entries(staffUserRecord).map(([participantId, { name = "", ...user }]) => [
      participantId,
      complete<Participant>({ participantId, name, avatar: null, isQel: true }, user),
    ])
    const known: Record<string, Participant> = {
      [SYSTEM]: { ...NOBODY, participantId: SYSTEM, name: "" },
      [userId]: { ...NOBODY, participantId: userId, name: firstName },
      ...Object.fromEntries(staff),
    }
    // Details already known win over those of the event, except where they are null or undefined:
    // a known avatar of null leaves the writer's own in place.
    for (const [id, writer] of Object.entries(writers)) known[id] = complete(writer, known[id])
    return known
  }, [staffUserRecord, userId, firstName, writers])
}
