/*
 * Finds the fertility tip that fits the user's place in the cycle, and reads single tips by id.
 * The hook for the current tip works in steps: the preferences tell whether the user is trying to
 * conceive, then the cycles are read, then cycle and day are turned into a place, and with that
 * place the tip is requested. Each step waits for the one before, so the loading state has to
 * cover the whole chain and not just the last request.
 */
import { CyclePreferencesPurpose } from "@/domain/cycle"
import { type FertiTipPlace, getFertitipsQuery } from "@/domain/cycleTips"
import { getDayText } from "@/domain/dates"
import { isNumber } from "@/domain/text"
import { useIsUserMale } from "@/store/slices/user"
import { useRefreshEveryDay } from "@/store/useRefreshEveryDay"

import { useCycleDataList } from "../cycleData"
import { useCycleOutlook } from "../cycleOutlook"
import { useCyclePreferences } from "../cyclePreferences"
import { useAuthenticatedQuery } from "../http/authenticatedQuery"
import { useCheckIfPregnant } from "./categories"
import { getMany, getOne, type ReaderContext, signedIn } from "./collections"
import { type DocumentId, toDocumentId } from "./contentDetails"
import type { FertiTipDocument } from "./contentDocuments"
import { formatPayloadAuthorToAuthor, getPopulated } from "./contentFormatters"

/**
 * Authors come as a list, of which the first is used. One that wasn't populated gives no author.
 */
const getFirstAuthor = (authors: FertiTipDocument["authors"]) => {
  const author = getPopulated(authors?.[0])
  return author && formatPayloadAuthorToAuthor(author)
}

export const formatFertiTipPayloadToFertiTip = ({
  authors,
  fromAuthors,
  audio,
  ...tip
}: FertiTipDocument) => ({
  ...tip,
  audio: getPopulated(audio),
  author: getFirstAuthor(authors),
  fromAuthor: getFirstAuthor(fromAuthors),
})

export type FertiTip = ReturnType<typeof formatFertiTipPayloadToFertiTip>

export const FERTI_TIP_QUERY_KEYS = {
  ALL: ["fertiTip"],
  // The day is part of the key, so a tip is read anew each day even if the place stays the same.
  // Without a place, cn and cp are undefined, which makes a key of its own.
  GET_CUSTOM: (place?: FertiTipPlace) => [
    "fertiTip",
    "getCustom",
    place?.cn,
    place?.cp,
    getDayText(),
  ],
  GET_ONE: (id?: DocumentId) => ["fertiTip", "getOne", id, getDayText()],
}

const readOne = getOne<FertiTipDocument>("ferti-tip")
const readMany = getMany<FertiTipDocument>("ferti-tip", { all: false })

export const fertiTip = {
  getCustom: async ({ cn, cp }: FertiTipPlace, context: ReaderContext) => {
    // Both numbers must match: the same position in another cycle is another tip.
    const where = { cycleNumber: { equals: cn }, cyclePosition: { equals: cp } }
    const { docs } = await readMany({ ...signedIn(context), params: { where, limit: 1 } })
    if (docs[0]) return formatFertiTipPayloadToFertiTip(docs[0])
    // No tip for a place counts as a failure with status 404, so the caller gets an error instead
    // of a query that succeeds without data.
    throw Object.assign(new Error("Ferti tip not found"), { code: "404", status: 404 })
  },
  getOne: async (id: DocumentId, context: ReaderContext) =>
    formatFertiTipPayloadToFertiTip(
      await readOne({ ...signedIn(context), id: toDocumentId("ferti-tip", id) }),
    ),
}

/** The tips are for those who try to conceive. */
export const useEligibleForFertiTips = () => {
  const isMale = useIsUserMale()
  const isPregnant = useCheckIfPregnant()
  const { data, isLoading } = useCyclePreferences()
  // False while the preferences are loading. Callers need isLoading to tell "not yet known" from
  // "not eligible".
  const isTrying = data?.purpose === CyclePreferencesPurpose.CONCEPTION
  return { isEligible: !isMale && !isPregnant && isTrying, isLoading }
}

/** This week's tip, or the one so many tips before it. */
export const useGetCustomFertiTip = ({ offset = 0, enabled = true } = {}) => {
  // Gives the day from which the place is computed, so a screen left open moves on to the next
  // day's place.
  const today = useRefreshEveryDay()
  const { isEligible, isLoading: arePreferencesLoading } = useEligibleForFertiTips()
  const cycleNumber = useCyclePreferences().data?.cycleNumber
  // The cycles are of use to eligible users alone, so nobody else causes this request.
  const cycles = useCycleDataList({ enabled: isEligible && enabled })
  // After a birth or a loss nobody is told how to conceive before the next period is entered.
  const { running } = useCycleOutlook(cycles.data.at(0))
  // A disabled query still hands out what was read before.
  const place =
    isEligible && running && isNumber(cycleNumber)
      ? getFertitipsQuery(
          {
            cycleNumber,
            currentCycleStartDate: running.startDate,
            cycleDurationDay: running.durationInDay,
            offset,
          },
          today,
        )
      : undefined
  const query = useAuthenticatedQuery({
    queryKey: FERTI_TIP_QUERY_KEYS.GET_CUSTOM(place),
    // The fallback place satisfies the type: the query is enabled only once there is a real one.
    queryFn: context => fertiTip.getCustom(place ?? { cn: 1, cp: 1 }, context),
    enabled: !!place && enabled,
  })
  // Until its place in the cycle is known, nobody can tell whether there is a tip.
  const isPlaceLoading = arePreferencesLoading || cycles.isLoading
  // While the preferences or cycles are loading, the tip's query is disabled and may look finished
  // without a tip. A caller who switched the hook off isn't kept waiting for them.
  return { ...query, isLoading: query.isLoading || (enabled && isPlaceLoading) }
}

export const useGetFertiTip = (id?: DocumentId) =>
  useAuthenticatedQuery({
    queryKey: FERTI_TIP_QUERY_KEYS.GET_ONE(id),
    // The empty id stands in for undefined, for which the query is disabled.
    queryFn: context => fertiTip.getOne(id ?? "", context),
    enabled: id !== undefined,
  })
