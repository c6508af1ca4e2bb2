/*
 * Asks for the professionals of a room and gathers them in the store, from which the hook also
 * reads its record. An answer goes through onSuccess, where professions are translated before they
 * are stored, so the record holds display texts rather than the service's codes.
 */
import { useTranslation } from "react-i18next"

import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { type StaffUser, staffUserInfoCreators } from "@/store/slices/staffUserInfo"

import { TOLD_BY_SCREEN, useMutationCall } from "../http/authenticatedQuery"
import { httpGet } from "../http/mainClient"
import { path } from "../http/paths"

interface StaffQuery {
  discussionId: number
  lastEventId?: string
  limit: number
}

export const staffUserInfo = {
  // The room goes into the path; what remains of the query, limit and lastEventId, is sent as
  // parameters.
  getList: ({ discussionId, ...params }: StaffQuery) =>
    httpGet<StaffUser[] | null>({
      url: path`/apifo/discussion/${discussionId}/staff-user-info`,
      params: { params },
    }),
}

/** The professionals met so far, and how to ask for those of a room. */
export const useStaffUserInfo = () => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const staffUserRecord = useAppSelector(state => state.staffUserInfo)
  const request = useMutationCall({
    mutationKey: ["staffUserInfo"],
    mutationFn: staffUserInfo.getList,
    onSuccess: ({ data }) => {
      // A missing profession stays as it is, and one without a translation becomes an empty text
      // instead of showing its key.
      const staff = (data ?? []).map(({ profession, ...user }) => ({
        ...user,
        profession: profession && t(`COMMON.STAFF.PROFESSION.${profession}`, { defaultValue: "" }),
      }))
      dispatch(staffUserInfoCreators.add(staff))
    },
    meta: TOLD_BY_SCREEN,
  })
  return { staffUserRecord, ...request }
}
