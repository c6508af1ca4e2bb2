/*
 * Asks the server to close the account and, on success, logs the event, signs out and empties
 * storage, store and query cache. A refused request skips all of this, so the phone stays as it
 * was.
 */
import { logDeactivateAccount } from "@/analytics/accountEvents"
import { useMutationCall } from "@/api/http/authenticatedQuery"
import { auth } from "@/api/session/auth"
import { keyValueStorage } from "@/platform/device/keyValueStorage"
import { captureException } from "@/platform/vendors/crashReporting"
import { useAppStore } from "@/store/hooks"
import { resetAll } from "@/store/resetAll"
import { AuthCreators } from "@/store/slices/auth"

/** Closes the account and removes its data from the phone. */
export const useAccountDeactivate = () => {
  const { dispatch, getState } = useAppStore()
  return useMutationCall({
    mutationKey: ["deactivateAccount"],
    mutationFn: () => auth.deactivate(),
    // The returned id reaches onSuccess as closedId, fixing whose account was closed.
    onMutate: () => getState().user.data.id,
    onSuccess: async (_data, _variables, closedId, { client }) => {
      // Another user may have signed in meanwhile.
      if (getState().user.data.id !== closedId) return
      // A rejection here or in the storage step is only reported, so the later steps still run.
      await Promise.resolve(logDeactivateAccount()).catch(captureException)
      dispatch(AuthCreators.authLogout())
      await keyValueStorage.clear().catch(captureException)
      dispatch(resetAll())
      client.getQueryCache().clear()
    },
  })
}
