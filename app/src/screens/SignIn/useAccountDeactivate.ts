import { logDeactivateAccount } from "@/analytics/accountEvents"
import { auth } from "@/api/auth"
import { useMutationCall } from "@/api/authenticatedQuery"
import { captureException } from "@/platform/crashReporting"
import { keyValueStorage } from "@/platform/keyValueStorage"
import { AuthCreators } from "@/store/auth"
import { useAppDispatch } from "@/store/hooks"
import { resetAll } from "@/store/resetAll"

/** Closes the account for good and leaves nothing of it on the phone. */
export const useAccountDeactivate = () => {
  const dispatch = useAppDispatch()
  return useMutationCall({
    mutationKey: ["deactivateAccount"],
    mutationFn: () => auth.deactivate(),
    onSuccess: async (_data, _variables, _result, { client }) => {
      await Promise.resolve(logDeactivateAccount()).catch(captureException)
      dispatch(AuthCreators.authLogout())
      await keyValueStorage.clear().catch(captureException)
      dispatch(resetAll())
      client.getQueryCache().clear()
    },
  })
}
