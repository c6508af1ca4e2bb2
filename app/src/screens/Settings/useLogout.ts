import { useQueryClient } from "@tanstack/react-query"
import { useAppDispatch } from "@/store/hooks"
import { resetAll } from "@/store/resetAll"
import { AuthCreators } from "@/store/slices/auth"

/** Ends the session. What it leaves outside the store is cleaned up once the store says so. */
export const useLogout = () => {
  const dispatch = useAppDispatch()
  const client = useQueryClient()
  return () => {
    dispatch(AuthCreators.authLogout())
    dispatch(resetAll())
    client.clear()
  }
}
