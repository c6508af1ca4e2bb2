import type { TherapyItemEntry } from "@/domain/user"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useSelectCurrentTherapies } from "@/store/slices/user"

import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { httpGet } from "./http/mainClient"
import { path } from "./http/paths"

export const THERAPY_DETAIL_QUERY_KEYS = {
  ALL: ["therapy"],
  ALL_DETAIL: () => [...THERAPY_DETAIL_QUERY_KEYS.ALL, "detail"],
  DETAIL: (itemId: number | string) => [...THERAPY_DETAIL_QUERY_KEYS.ALL_DETAIL(), itemId],
}
export const THERAPY_LANDING_QUERY_KEYS = {
  ALL: ["therapy"],
  LIST: () => [...THERAPY_LANDING_QUERY_KEYS.ALL, "list"],
}

export const THERAPY_TARGET = { PATIENT: "patient", CHILD: "child" } as const

/** A programme of the catalogue. */
export interface TherapyProgram {
  slug: string
  title?: string
  target?: string
}

/** A followed programme. */
export interface TherapyDetail {
  slug: string
  includeConsultation?: boolean | null
  /** The consultation that is booked for it. */
  consultationId?: number | null
  childId?: number | null
}

const therapy = {
  getDetails: (itemId: number | string) =>
    httpGet<TherapyDetail>({ url: path`/apifo/therapy-item/${itemId}/details` }),
}

/** Read anew by every screen that shows it. */
export const useTherapyDetails = (itemId: number | string) =>
  useAuthenticatedQuery({
    queryKey: THERAPY_DETAIL_QUERY_KEYS.DETAIL(itemId),
    queryFn: () => therapy.getDetails(itemId),
    select: ({ data }) => data,
    staleTime: 0,
    gcTime: 0,
  })

const therapyCatalog = {
  list: () => httpGet<TherapyProgram[]>({ url: "/apifo/therapy/all" }),
}

const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()

/** Offers at most one of the two sleep programmes, and always those that the user follows. */
export const filterTherapies = <Program extends TherapyProgram>(
  programs: readonly (Program | number)[],
  followed: readonly TherapyItemEntry[],
) => {
  const follows = (slug: string) => followed.some(({ therapySlug }) => therapySlug === slug)
  const isOffered = ({ slug }: Program) => {
    if (follows(slug)) return true
    if (follows("sleep_cs")) return slug !== "sleep"
    if (follows("sleep")) return slug !== "sleep_cs"
    if (!isOn("enableSleepTherapy")) return !slug.includes("sleep")
    return slug !== (isOn("sleepTherapyWithConsultation") ? "sleep" : "sleep_cs")
  }
  return programs.filter((program): program is Program =>
    typeof program === "number" ? false : isOffered(program),
  )
}

export const useTherapyList = ({ enabled = true } = {}) => {
  const followed = useSelectCurrentTherapies()
  return useAuthenticatedQuery({
    queryKey: THERAPY_LANDING_QUERY_KEYS.LIST(),
    queryFn: therapyCatalog.list,
    select: ({ data }) => filterTherapies(data, followed),
    enabled,
  })
}
