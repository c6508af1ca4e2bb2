import type { QueryClient } from "@tanstack/react-query"

import type { CoParent, FamilyInvite } from "@/domain/user"

import { USER_QUERY_KEYS, useAuthenticatedQuery } from "./http/authenticatedQuery"
import type { ApiResponse } from "./http/http"
import { httpGet, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"
import { renewTokens, TOKENS_QUERY_KEYS } from "./session/tokens"

export const FAMILY_PENDING_INVITE_QUERY_KEYS = {
  create: ["familyPendingInviteCreate"],
  accept: ["familyPendingInviteAccept"],
  decline: ["familyPendingInviteDecline"],
  revoke: ["familyPendingInviteRevoke"],
  getReceived: ["familyPendingInviteGetReceived"],
  getSent: ["familyPendingInviteGetSent"],
  getQRCode: ["familyPendingInviteGetQRCode"],
  acceptQRCode: ["familyPendingInviteAcceptQRCode"],
}

export const FAMILY_QUERY_KEYS = {
  coparent: ["familyCoParent"],
  leave: ["familyLeave"],
  kick: ["familyKick"],
}

/** The service says "none" in several ways: no body, an empty one, or one without a sender. */
type InviteAnswer = Partial<FamilyInvite> | null
type CoParentAnswer = Partial<CoParent> | null

type Invitation = Pick<FamilyInvite, "id">

export const familyPendingInvite = {
  create: (data: { targetEmail: string }) =>
    httpPost({ url: "/apifo/family-pending-invite", params: { data } }),
  revoke: ({ id }: Invitation) => httpPut({ url: path`/apifo/family-pending-invite/${id}/revoke` }),
  accept: ({ id }: Invitation) => httpPut({ url: path`/apifo/family-pending-invite/${id}/accept` }),
  decline: ({ id }: Invitation) =>
    httpPut({ url: path`/apifo/family-pending-invite/${id}/decline` }),
  getReceived: () => httpGet<InviteAnswer>({ url: "/apifo/family-pending-invite/received" }),
  getSent: () => httpGet<InviteAnswer>({ url: "/apifo/family-pending-invite/sent" }),
  getQRCode: () => httpGet<{ invite?: string }>({ url: "/apifo/family-pending-invite/qrCode" }),
  acceptQRCode: (data: { invite: string }) =>
    httpPut<{ appUser?: { firstName?: string } }>({
      url: "/apifo/family-pending-invite/qrCode/accept",
      params: { data },
    }),
}

export const familyCoParent = {
  getCoParent: () => httpGet<CoParentAnswer>({ url: "/apifo/family/coparent" }),
  leave: () => httpPut({ url: "/apifo/family/leave" }),
  kickCoParent: () => httpPut({ url: "/apifo/family/kick" }),
}

const isInvite = (answer: InviteAnswer): answer is FamilyInvite => !!answer && !!answer.appUser

export const getInvite = ({ data }: Pick<ApiResponse<InviteAnswer>, "data">) =>
  isInvite(data) ? data : undefined

const isCoParent = (answer: CoParentAnswer): answer is CoParent => !!answer && "email" in answer

export const getCoParent = ({ data }: Pick<ApiResponse<CoParentAnswer>, "data">) =>
  isCoParent(data) ? data : undefined

/** Others change these at any time: every screen that shows them asks anew. */
const NEVER_KEPT = { staleTime: 0, gcTime: 0 }

const received = {
  queryKey: FAMILY_PENDING_INVITE_QUERY_KEYS.getReceived,
  queryFn: familyPendingInvite.getReceived,
}

/** The invitation that the user has been sent. Its key and function serve to fetch it ahead. */
export const useReceivedFamilyInvite = Object.assign(
  () => useAuthenticatedQuery({ ...received, ...NEVER_KEPT, select: getInvite }),
  received,
)

export const useSentFamilyInvite = () =>
  useAuthenticatedQuery({
    queryKey: FAMILY_PENDING_INVITE_QUERY_KEYS.getSent,
    queryFn: familyPendingInvite.getSent,
    select: getInvite,
    ...NEVER_KEPT,
  })

export const useCoParent = () =>
  useAuthenticatedQuery({
    queryKey: FAMILY_QUERY_KEYS.coparent,
    queryFn: familyCoParent.getCoParent,
    select: getCoParent,
    ...NEVER_KEPT,
  })

/** A code is good for 15 minutes: the one on screen is replaced in time. */
const QR_CODE_RENEWAL = 600_000

export const useGetQRCode = () =>
  useAuthenticatedQuery({
    queryKey: FAMILY_PENDING_INVITE_QUERY_KEYS.getQRCode,
    queryFn: familyPendingInvite.getQRCode,
    select: ({ data }) => data,
    refetchInterval: QR_CODE_RENEWAL,
  })

const OWN_STEPS = [TOKENS_QUERY_KEYS, USER_QUERY_KEYS.detail, FAMILY_QUERY_KEYS.coparent].map(
  ([name]) => name,
)

/** Drops the cached data of the family that the user was in before. */
export const forgetFormerFamily = (client: QueryClient) =>
  client.invalidateQueries({
    predicate: ({ queryKey }) => !OWN_STEPS.includes(String(queryKey[0])),
  })

/** Brings the app to the user's present family. The access token names it, so it comes first. */
export const refreshFamily = async (client: QueryClient) => {
  // The renewal itself hands the new token to the clients.
  await renewTokens(client)
  void client.refetchQueries({ queryKey: USER_QUERY_KEYS.detail })
  void client.resetQueries({ queryKey: FAMILY_QUERY_KEYS.coparent })
  void forgetFormerFamily(client)
}
