/*
 * Reads the programme catalogue, a programme's landing page and the details of a followed one, and
 * sends what the user does with them: following, choosing a child, marking a content as done.
 * Answers pass through two steps. The mark functions write each known block's kind into the raw
 * answer before it is cached, and the format functions turn that answer into what screens show, in
 * select. The cache therefore keeps the raw shape, and a content that is done is added to its raw
 * trackers, from which progress is worked out again.
 */
import type { TherapyItemEntry } from "@/domain/user"
import { remoteConfig } from "@/store/slices/remoteConfig"
import { useSelectAuthToken, useSelectCurrentTherapies } from "@/store/slices/user"

import { contentService } from "./content/contentClients"
import { USER_QUERY_KEYS, useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import type { ApiResponse } from "./http/http"
import { httpGet, httpPost, httpPut } from "./http/mainClient"
import { path } from "./http/paths"
import {
  type ContentType,
  describeDoneMark,
  formatTherapyDetails,
  formatTherapyLanding,
  type MediaFile,
  markDetail,
  markLanding,
  type ServerTherapyDetail,
  type ServerTherapyLanding,
  updateTherapyDetailCache,
} from "./therapyRecords"

/**
 * Begins with the same "therapy" as the landing keys, so invalidating ALL reaches details, landing
 * pages and the list alike.
 */
export const THERAPY_DETAIL_QUERY_KEYS = {
  ALL: ["therapy"],
  ALL_DETAIL: () => [...THERAPY_DETAIL_QUERY_KEYS.ALL, "detail"],
  // The id goes in as it is given: 7 and "7" are two different entries, so reads and writes of one
  // item must use the same form.
  DETAIL: (itemId: number | string) => [...THERAPY_DETAIL_QUERY_KEYS.ALL_DETAIL(), itemId],
}
export const THERAPY_LANDING_QUERY_KEYS = {
  ALL: ["therapy"],
  LIST: () => [...THERAPY_LANDING_QUERY_KEYS.ALL, "list"],
  FULL: (slug: string) => [...THERAPY_LANDING_QUERY_KEYS.ALL, "full", slug],
}

export type TherapyStatus = "paid" | "available" | "unavailable"

/** A programme of the catalogue. */
export interface TherapyProgram {
  slug: string
  title?: string
  catchPhrase?: string | null
  /** Only its id where another record names the programme. */
  video?: MediaFile | number | string | null
  target?: string
  /**
   * Not looked at by filterTherapies, so an unavailable programme stays in the list.
   */
  status?: TherapyStatus
}

export const therapy = {
  getDetails: async (itemId: number | string) =>
    markDetail(
      await httpGet<ServerTherapyDetail>({ url: path`/apifo/therapy-item/${itemId}/details` }),
    ),
}

export const therapyCatalog = {
  // An entry may be a bare number, which filterTherapies drops.
  list: () => httpGet<(TherapyProgram | number)[]>({ url: "/apifo/therapy/all" }),
  landing: async (slug: string) =>
    markLanding(await httpGet<ServerTherapyLanding>({ url: path`/apifo/therapy/${slug}/landing` })),
}

export const therapyItem = {
  /** A programme that is followed already keeps its item. */
  follow: (slug: string) =>
    httpPost<{ id: number }>({ url: "/apifo/therapy-item", params: { data: { slug } } }),
  associateChild: (itemId: number | string, childId: number) =>
    httpPut({
      url: path`/apifo/therapy-item/${itemId}/associateChild`,
      params: { data: { childId } },
    }),
}

interface DoneContent {
  id: number | string
  type: ContentType
}

export const therapyContent = {
  // Sends one mark in a list. For the video 5 it is { blockType: "therapy_tracker_videos", video:
  // 5 }: the field's name depends on the kind.
  setDone: ({
    id,
    type,
    therapy: therapyId,
    token,
  }: DoneContent & { therapy: number | string; token?: string }) =>
    contentService.httpPost("/therapy-content-tracker/upsert", {
      token,
      data: { therapyId, content: [describeDoneMark({ id, type })] },
    }),
}

/** Read anew by every screen that shows it, and when the app comes back: the other parent may have gone on. */
export const useTherapyDetails = (itemId: number | string) =>
  useAuthenticatedQuery({
    queryKey: THERAPY_DETAIL_QUERY_KEYS.DETAIL(itemId),
    // The trackers and blocks must be marked before they are cached, because formatTherapyDetails
    // and updateTherapyDetailCache compare only blockType.
    queryFn: () => therapy.getDetails(itemId),
    select: formatTherapyDetails,
    staleTime: 0,
    gcTime: 0,
    refetchOnWindowFocus: true,
  })

export const useTherapyLandingPage = (slug: string) =>
  useAuthenticatedQuery({
    queryKey: THERAPY_LANDING_QUERY_KEYS.FULL(slug),
    queryFn: () => therapyCatalog.landing(slug),
    select: formatTherapyLanding,
  })

/**
 * Read at the moment of the call: a changed value shows only when the list is filtered again.
 */
const isOn = (key: string) => remoteConfig().getValue(key).asBoolean()

/** Offers at most one of the two sleep programmes, and always those that the user follows. */
export const filterTherapies = <Program extends TherapyProgram>(
  programs: readonly (Program | number)[],
  followed: readonly TherapyItemEntry[],
) => {
  const follows = (slug: string) => followed.some(({ therapySlug }) => therapySlug === slug)
  // The order of the checks matters. A followed programme passes before the rest is asked, then
  // the one followed rules out its twin, and the remote values decide only for users who follow
  // neither.
  const isOffered = ({ slug }: Program) => {
    if (follows(slug)) return true
    if (follows("sleep_cs")) return slug !== "sleep"
    if (follows("sleep")) return slug !== "sleep_cs"
    // Drops every slug that contains "sleep", not only the two named here.
    if (!isOn("enableSleepTherapy")) return !slug.includes("sleep")
    // With consultation switched on, "sleep" is dropped and "sleep_cs" stays; switched off, it is
    // the other way round. Other slugs pass.
    return slug !== (isOn("sleepTherapyWithConsultation") ? "sleep" : "sleep_cs")
  }
  // The check for null is needed because typeof null is "object" too.
  return programs.filter((program): program is Program =>
    typeof program === "object" && program !== null ? isOffered(program) : false,
  )
}

export const useTherapyList = ({ enabled = true } = {}) => {
  const followed = useSelectCurrentTherapies()
  return useAuthenticatedQuery({
    queryKey: THERAPY_LANDING_QUERY_KEYS.LIST(),
    queryFn: therapyCatalog.list,
    // Filtering here leaves the cached catalogue whole, so a newly followed programme changes the
    // list without another request for it.
    select: ({ data }) => filterTherapies(data, followed),
    enabled,
  })
}

const FAILURE = { failureMessage: "THERAPY.ERROR.DEFAULT.MESSAGE" }

/** Once it is answered, the user's record names the programme among those followed. */
export const useFollowTherapy = () =>
  useMutationCall({
    // Resolves to the id of the item, not of the programme: the details and the choice of a child
    // are asked for with it.
    mutationFn: async (slug: string) => (await therapyItem.follow(slug)).data.id,
    meta: FAILURE,
    onSuccess: (_id, _slug, _, { client }) =>
      client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail }),
  })

export const useTherapyItemAssociateChild = () =>
  useMutationCall({
    mutationFn: ({ therapyItemId, childId }: { therapyItemId: number | string; childId: number }) =>
      therapyItem.associateChild(therapyItemId, childId),
    meta: FAILURE,
    // The other parent may have chosen meanwhile: then the programme has begun.
    onError: (_error, { therapyItemId }, _, { client }) =>
      client.invalidateQueries({ queryKey: THERAPY_DETAIL_QUERY_KEYS.DETAIL(therapyItemId) }),
  })

/** Marks a content as done, and shows it so at once wherever the programme is shown. */
export const useTherapyContentTracker = (
  therapyId: number | string,
  therapyItemId: number | string,
) => {
  const token = useSelectAuthToken()
  return useMutationCall({
    // The service is told the programme's id, while the cache below is keyed by the item's id; the
    // two must not be swapped.
    mutationFn: (content: DoneContent) =>
      therapyContent.setDone({ ...content, therapy: therapyId, token }),
    meta: FAILURE,
    onSuccess: (_answer, content, _, { client }) => {
      // Where no details are cached, the updater returns undefined and setQueryData writes
      // nothing.
      client.setQueryData<ApiResponse<ServerTherapyDetail>>(
        THERAPY_DETAIL_QUERY_KEYS.DETAIL(therapyItemId),
        answer => updateTherapyDetailCache(answer, content),
      )
    },
  })
}
