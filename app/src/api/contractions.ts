/*
 * Sets up the cached list of contraction sessions and the hooks that create and edit them, all
 * made by createRecords. orderContractions is handed over as the formatter of sessions; it sorts a
 * copy, so the session it receives stays unchanged.
 */
import type { ContractionSession } from "@/domain/contractions"
import { localDate } from "@/domain/dates"
import { LONGEST_STATIC_PREGNANCY_WEEKS_DURATION } from "@/domain/pregnancy"
import type { EmptyRecord, Pregnancy } from "@/domain/user"

import { createQueryKeys, createRecords } from "./records/createRecords"

/**
 * In milliseconds, 604,800,000, to match Date.now() below.
 */
const WEEK = 7 * 24 * 60 * 60 * 1000

export const CONTRACTIONS_QUERY_KEYS = createQueryKeys("contractions", "contractionsListAll")

type StoredSession = ContractionSession & { day: string }

/** ISO texts of one form sort in the order of time. */
export const orderContractions = <Session extends ContractionSession>(
  session: Session,
): Session => ({
  ...session,
  contractions: [...session.contractions].sort((one, other) => (one.date < other.date ? -1 : 1)),
})

/** The list is a pregnancy's sessions, newest first, as far back as a screen has asked for. */
export const {
  useEntityList: useContractionSessionList,
  useCreateEntity: useCreateContractionSession,
  useEditEntity: useUpdateContractionSession,
  addEntityToCache: addContractionToCache,
  deleteEntityFromCache: deleteContractionFromCache,
} = createRecords<Partial<Pregnancy> | EmptyRecord, StoredSession>({
  queryKeys: CONTRACTIONS_QUERY_KEYS,
  baseUrl: "/apifo/contractions-tracker",
  ownerKey: "pregnancyId",
  paginationKey: "date",
  toolsField: "contractionsSession",
  // A pregnancy may be partial or an empty record. Without a start date the bound is counted back
  // from now by the longest duration, so that there is a limit in either case.
  minimumTimestampGenerator: pregnancy =>
    pregnancy?.start
      ? localDate(pregnancy.start).valueOf()
      : Date.now() - LONGEST_STATIC_PREGNANCY_WEEKS_DURATION * WEEK,
  formatOutput: orderContractions,
})
