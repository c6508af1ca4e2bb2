import { useQueryClient } from "@tanstack/react-query"
import { useAppDispatch } from "@/store/hooks"
import { resetAll } from "@/store/resetAll"
import { AuthCreators } from "@/store/slices/auth"

/** Ends the session. Everything outside the store is cleaned up when its state changes. */
export const useLogout = () => {
  const dispatch = useAppDispatch()
  const client = useQueryClient()
  return () => {
    dispatch(AuthCreators.authLogout())
    dispatch(resetAll())
    client.clear()
  }
}
