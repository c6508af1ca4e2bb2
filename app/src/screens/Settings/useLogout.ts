import { useQueryClient } from "@tanstack/react-query"

import { AuthCreators } from "@/store/auth"
import { useAppDispatch } from "@/store/hooks"
import { resetAll } from "@/store/resetAll"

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
