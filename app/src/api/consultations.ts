import type { Kid } from "@/domain/user"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { useAuthenticatedQuery } from "./http/authenticatedQuery"
import { httpGet } from "./http/mainClient"

export const CONSULTATIONS_QUERY_KEYS = { upcoming: ["upcomingConsultations"] }

interface ServedConsultation {
  id: number
  childId?: number | null
  start: string
  end: string
}

export interface Consultation extends Omit<ServedConsultation, "start" | "end"> {
  start: Date
  end: Date
  child: Kid
}

/** The video appointments to come, each with its child. */
export const useUpcomingConsultations = (enabled = true) => {
  const children = useSelectCurrentChildren()
  return useAuthenticatedQuery({
    queryKey: CONSULTATIONS_QUERY_KEYS.upcoming,
    queryFn: () => httpGet<ServedConsultation[] | null>({ url: "/apifo/consultations/coming" }),
    select: ({ data }) =>
      (data ?? []).flatMap((consultation): Consultation[] => {
        const child = children.find(({ id }) => id === consultation.childId)
        const times = { start: new Date(consultation.start), end: new Date(consultation.end) }
        return child ? [{ ...consultation, ...times, child }] : []
      }),
    enabled,
  })
}
