/*
 * Saves a pregnancy through the service and brings the app in line with the answer. Both mutation
 * hooks put the returned pregnancy in the store with the current locale, log an event and mark the
 * account query as stale. `getDueDayChange` prepares the due day for a payload and gives an empty
 * object when the day is the known one, so that spreading it adds nothing.
 */
import { useQueryClient } from "@tanstack/react-query"

import { logAddPregnancy, logDeletePregnancy } from "@/analytics/accountEvents"
import { USER_QUERY_KEYS, useMutationCall } from "@/api/http/authenticatedQuery"
import { type PregnancyPayload, pregnancy } from "@/api/pregnancies"
import { utcDate } from "@/domain/dates"
import type { PregnancyAddMethod } from "@/domain/dueDates"
import { useAppDispatch } from "@/store/hooks"
import { useLocale } from "@/store/localeHooks"
import { userCreators } from "@/store/slices/user"

/** The service takes an instant: midnight in UTC is the same day in every time zone. */
export const getDueDayChange = (dueDay: string, known?: { expectedEnd?: string }) =>
  dueDay === known?.expectedEnd ? {} : { expectedEnd: utcDate(dueDay).toISOString() }

/**
 * Marks the cached account detail as stale, so that a mounted reader fetches it again. The promise
 * is dropped on purpose: success doesn't wait for that fetch.
 */
const useRefreshAccount = () => {
  const client = useQueryClient()
  return () => void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
}

/** `screen` is where the user came from. */
export const usePregnancyAdd = (method: PregnancyAddMethod, screen?: string) => {
  const dispatch = useAppDispatch()
  const refreshAccount = useRefreshAccount()
  const { locale } = useLocale()
  return useMutationCall({
    mutationFn: (data: Partial<PregnancyPayload>) => pregnancy.add(data),
    onSuccess: ({ data }) => {
      void logAddPregnancy({ screen, method })
      dispatch(userCreators.updateUserPregnancy({ pregnancy: data, locale }))
      refreshAccount()
    },
  })
}

export const usePregnancyUpdate = () => {
  const dispatch = useAppDispatch()
  const refreshAccount = useRefreshAccount()
  const { locale } = useLocale()
  return useMutationCall({
    mutationFn: pregnancy.update,
    onSuccess: ({ data }) => {
      dispatch(userCreators.updateUserPregnancy({ pregnancy: data, locale }))
      // Tested before `born`, so a pregnancy with both set is logged as an end. With neither set,
      // the update logs nothing here.
      if (data.interrupted) void logDeletePregnancy({ cause: "end" })
      else if (data.born) void logDeletePregnancy({ cause: "birth" })
      refreshAccount()
    },
  })
}
