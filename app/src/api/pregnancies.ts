import type { ServerPregnancy } from "@/domain/user"

import { httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"

export interface PregnancyPayload {
  /** The due day, as the instant of its midnight in UTC. */
  expectedEnd: string
  multiple: boolean
  born: boolean
  interrupted: boolean
  /** An ended pregnancy still counts in the cycle history. */
  keepInCycleData: boolean
  /** The day on which it stopped: "YYYY-MM-DD". */
  endDate: string
}

/** Only the fields that a change is about are sent. */
export const pregnancy = {
  add: (data: Partial<PregnancyPayload>) =>
    httpPost<ServerPregnancy>({ url: "/apifo/pregnancies", params: { data } }),
  update: ({ pregnancyId, data }: { pregnancyId: number; data: Partial<PregnancyPayload> }) =>
    httpPut<ServerPregnancy>({ url: path`/apifo/pregnancies/${pregnancyId}`, params: { data } }),
}
