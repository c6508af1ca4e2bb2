import type { MutationFunctionContext } from "@tanstack/react-query"

import {
  logFamilyCoParentAcceptInvite,
  logFamilyCoParentDeclineInvite,
  logFamilyCoParentLeave,
  logFamilyCreateInvite,
  logFamilyKick,
  logFamilyRevokeInvite,
} from "@/analytics/accountEvents"
import {
  FAMILY_QUERY_KEYS,
  familyCoParent,
  familyPendingInvite,
  FAMILY_PENDING_INVITE_QUERY_KEYS as INVITE_KEYS,
  refreshFamily,
} from "@/api/family"
import { TOLD_BY_SCREEN, USER_QUERY_KEYS, useMutationCall } from "@/api/http/authenticatedQuery"

const TOLD_IN_A_LINE = { failureMessage: "FAMILY_ACCOUNT.ERROR.API_GENERIC" }

/** Updates the app after the family has changed, without waiting for it. */
const changeFamily =
  (log: () => Promise<unknown>) =>
  (_answer: unknown, _variables: unknown, _result: unknown, context: MutationFunctionContext) => {
    void refreshFamily(context.client)
    void log()
  }

export const useCreateFamilyInvite = () =>
  useMutationCall({
    mutationKey: INVITE_KEYS.create,
    mutationFn: familyPendingInvite.create,
    meta: TOLD_BY_SCREEN,
    onSuccess: (_answer, _variables, _result, { client }) => {
      void client.refetchQueries({ queryKey: INVITE_KEYS.getSent })
      void logFamilyCreateInvite()
    },
  })

export const useRevokeFamilyInvite = () =>
  useMutationCall({
    mutationKey: INVITE_KEYS.revoke,
    mutationFn: familyPendingInvite.revoke,
    meta: TOLD_IN_A_LINE,
    onSuccess: (_answer, _variables, _result, { client }) => {
      void client.resetQueries({ queryKey: INVITE_KEYS.getSent })
      void logFamilyRevokeInvite()
    },
  })

export const useAcceptFamilyInvite = () =>
  useMutationCall({
    mutationKey: INVITE_KEYS.accept,
    mutationFn: familyPendingInvite.accept,
    meta: TOLD_IN_A_LINE,
    onSuccess: changeFamily(logFamilyCoParentAcceptInvite),
    onSettled: (_answer, _error, _variables, _result, { client }) => {
      void client.resetQueries({ queryKey: INVITE_KEYS.getReceived })
    },
  })

export const useAcceptQRCode = () =>
  useMutationCall({
    mutationKey: INVITE_KEYS.acceptQRCode,
    mutationFn: familyPendingInvite.acceptQRCode,
    meta: TOLD_BY_SCREEN,
    onSuccess: changeFamily(logFamilyCoParentAcceptInvite),
  })

export const useDeclineFamilyInvite = () =>
  useMutationCall({
    mutationKey: INVITE_KEYS.decline,
    mutationFn: familyPendingInvite.decline,
    meta: TOLD_IN_A_LINE,
    onSuccess: (_answer, _variables, _result, { client }) => {
      // Removes the invitation from the home. After a failure it would open there again.
      void client.refetchQueries({ queryKey: USER_QUERY_KEYS.detail })
      void logFamilyCoParentDeclineInvite()
    },
    onSettled: (_answer, _error, _variables, _result, { client }) => {
      void client.resetQueries({ queryKey: INVITE_KEYS.getReceived })
    },
  })

export const useLeaveFamily = () =>
  useMutationCall({
    mutationKey: FAMILY_QUERY_KEYS.leave,
    mutationFn: () => familyCoParent.leave(),
    meta: TOLD_BY_SCREEN,
    onSuccess: changeFamily(logFamilyCoParentLeave),
  })

export const useKickCoParent = () =>
  useMutationCall({
    mutationKey: FAMILY_QUERY_KEYS.kick,
    mutationFn: () => familyCoParent.kickCoParent(),
    meta: TOLD_BY_SCREEN,
    onSuccess: changeFamily(logFamilyKick),
  })
