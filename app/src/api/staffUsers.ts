/*
 * Fetches the staff list and shapes it for display: entries lacking a picture or description are
 * dropped, and professions are translated.
 */
import { useTranslation } from "react-i18next"

import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { httpGet } from "./http/mainClient"

export const STAFF_USERS_QUERY_KEYS = {
  ALL: ["staffUsers"],
  LIST: () => [...STAFF_USERS_QUERY_KEYS.ALL, "list"],
}

/** A professional who answers the families. */
export interface StaffUser {
  id: number
  name: string
  profession: string
  avatar: string
  /** Markdown. */
  description: string
}

/**
 * As the server sends it: these three fields may be missing or null, which `StaffUser` rules out.
 */
type StaffEntry = Pick<StaffUser, "id" | "name"> & {
  [Field in "profession" | "avatar" | "description"]?: string | null
}

export const staffUsers = {
  get: () => httpGet<StaffEntry[] | null>({ url: "/apifo/staffUsers" }),
}

/** Who can be introduced: with a picture and a description. */
export const useStaffUsersList = () => {
  const { t } = useTranslation("translation", { keyPrefix: "COMMON.STAFF.PROFESSION" })
  return useAuthenticatedQuery({
    queryKey: STAFF_USERS_QUERY_KEYS.LIST(),
    queryFn: staffUsers.get,
    // A null answer gives an empty list. `flatMap` filters and narrows in one pass: an entry with
    // an `avatar` but an empty or null `description` yields nothing, while one lacking only its
    // profession stays, with "" for it.
    select: ({ data }) =>
      (data ?? []).flatMap(({ profession, avatar, description, ...entry }): StaffUser[] =>
        avatar && description
          ? [{ ...entry, avatar, description, profession: profession ? t(profession) : "" }]
          : [],
      ),
  })
}
