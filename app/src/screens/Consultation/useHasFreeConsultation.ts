/*
 * A user without a consultation count is treated as having none.
 */
import { useAppSelector } from "@/store/hooks"

export const useHasFreeConsultation = () =>
  useAppSelector(({ user }) => (user.data.consultationsNumber ?? 0) > 0)
