/*
 * Reads, books and cancels consultations, and keeps the cached answers in step with each write.
 * Answers are cached as the server sends them; the hooks turn times into dates and put the child
 * in place of its id, since the family can change independently of a list. A booking stores its
 * answer as the consultation's detail and has the free slots read again, while a refused one
 * refreshes what another phone may have changed. Cancelling takes the entry off the upcoming list
 * and refreshes the slots and the user's record.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query"
import { useEffect, useMemo } from "react"

import { GENDER, type Kid } from "@/domain/user"
import type { BookingDraft } from "@/store/slices/bookingDraft"
import type { TherapyBookedAppointment } from "@/store/slices/therapyConsultationAppointment"
import { useSelectCurrentChildren } from "@/store/slices/user"

import {
  TOLD_BY_SCREEN,
  USER_QUERY_KEYS,
  useAuthenticatedQuery,
  useMutationCall,
} from "./http/authenticatedQuery"
import { getErrorStatus, readField } from "./http/errors"
import type { ApiResponse } from "./http/http"
import { httpGet, httpPost } from "./http/mainClient"
import { path } from "./http/paths"
import { THERAPY_DETAIL_QUERY_KEYS } from "./therapies"
import type { ServerTherapyDetail } from "./therapyRecords"

export const CONSULTATION_MEDIA = { PHONE: "PHONE", VISIO: "VISIO" } as const
export type ConsultationMedium = keyof typeof CONSULTATION_MEDIA

/** The other parent may have booked or cancelled: what is shown from the cache is read again. */
const OF_BOTH_PARENTS = { refetchOnMount: "always", refetchOnWindowFocus: "always" } as const

/** A booked consultation as the server sends it. */
export interface ServerConsultation {
  id: number
  start: string
  end: string
  childId: number
  reason?: string | null
  /** The professional calls the user's phone; otherwise it is a video call. */
  phoneOnly?: boolean | null
  /** Names the session of the video call. */
  visioCode?: string | null
  /** Markdown that the professional wrote afterwards. */
  patientEmailContent?: string | null
}

/**
 * Just these three fields can be relied on, which lets a placeholder stand in for a child that
 * isn't known here.
 */
type ConsultationChild = Pick<Kid, "firstName" | "sex" | "image"> & Partial<Kid>

export interface Consultation extends Omit<ServerConsultation, "childId" | "start" | "end"> {
  child: ConsultationChild
  start: Date
  end: Date
}

export interface ConsultationCategory {
  id: number
  slug: string
  name: string
  description?: string | null
  image?: string | { url: string } | null
  /** In euros. */
  subscribedPriceAmount?: number | null
}

export interface ConsultationSlot {
  startDate: Date
  endDate: Date
}

/**
 * The same two fields as a slot on the screens, but still as texts.
 */
type ServerSlot = Record<keyof ConsultationSlot, string>
/** Known to the device alone. */
type PaidFields = "paidIntent" | "paidBefore"
type WithPayment = { paymentIntentId?: string }
/**
 * Omit acts on the type alone. The calls below send the object they are given, so the fields known
 * to the device have to be taken off before.
 */
export type ConsultationBooking = Omit<BookingDraft, PaidFields> & WithPayment & { price?: number }
export type TherapyConsultationBooking = Omit<TherapyBookedAppointment, PaidFields> & WithPayment

/**
 * Reads and cache updates meet through these keys: an update under a key that differs from the
 * query's would never reach the screen.
 */
export const CONSULTATIONS_QUERY_KEYS = {
  getCategories: ["consultationCategories"],
  getAvailableSlots: ["consultationAvailableSlots"],
  create: ["createConsultation"],
  upcoming: ["upcomingConsultations"],
  getOne: (id?: number) => ["consultationDetail", id],
  cancel: ["cancelConsultation"],
  getHistory: ["consultationHistory"],
}

const BASE = "/apifo/consultations"

/**
 * The bare requests, with no caching. The hooks below wrap most of them; whoever calls one
 * directly has to refresh the cached lists as needed.
 */
export const consultations = {
  getCategories: () => httpGet<ConsultationCategory[]>({ url: "/apifo/consultation-categories" }),
  getAvailableSlots: () => httpGet<ServerSlot[]>({ url: `${BASE}/availableSlots` }),
  requestS3Url: (data: { filename: string; ContentType: string }) =>
    httpPost<{ url: string; readUrl: string }>({ url: `${BASE}/s3-uploader`, params: { data } }),
  create: (data: ConsultationBooking) =>
    httpPost<ServerConsultation>({ url: BASE, params: { data } }),
  // The id filters the list's address, so even a single consultation comes back in an array, which
  // is empty if there is none.
  getOne: (params: { id?: number }) =>
    httpGet<ServerConsultation[]>({ url: BASE, params: { params } }),
  upcoming: () => httpGet<ServerConsultation[]>({ url: `${BASE}/coming` }),
  history: () => httpGet<ServerConsultation[]>({ url: `${BASE}/closed` }),
  cancel: (data: { id: number }) => httpPost({ url: `${BASE}/cancel`, params: { data } }),
  getTokBoxToken: (visioCode: string) =>
    httpGet<{ user_tok_token: string }>({ url: path`/apifo/toktoken/${visioCode}` }),
  therapyCreate: (data: TherapyConsultationBooking) =>
    httpPost<ServerConsultation>({ url: `${BASE}/therapy`, params: { data } }),
  therapyCancel: (data: { id: number }) =>
    httpPost({ url: `${BASE}/therapy/cancel`, params: { data } }),
}

export const payments = {
  checkPaymentMethods: () => httpGet({ url: "/apifo/payments/check_payment_methods" }),
}

export interface PaymentSheetData {
  customer: string
  ephemeralKey: string
  paymentIntent: string
  paymentIntentClientSecret: string
  /** A payment made before, for which no consultation is booked yet: nothing is owed. */
  isPaid?: boolean
}

export const purchasePaymentSheet = {
  call: (data: { categoryId: number }) =>
    httpPost<PaymentSheetData>({ url: "/apifo/purchase-payment-sheet", params: { data } }),
}

/** Whether a booking failed because its slot is no longer free. */
export const isSlotTaken = (error: unknown) =>
  readField(readField(error, "data"), "statusCode") === 404

/** Whether a booking failed because its payment, credit or programme doesn't cover it. */
export const isCoverRefused = (error: unknown) => getErrorStatus(error) === 402

/**
 * Takes childId out by name so that the spread doesn't carry it along. The result is a new object
 * with new dates on each call, which is why the hooks memoize it.
 */
const toScreenForm = (
  { childId: _, start, end, ...consultation }: ServerConsultation,
  child: ConsultationChild,
): Consultation => ({ ...consultation, child, start: new Date(start), end: new Date(end) })

/**
 * Used by the detail alone, which recognises it by its first name. The lists drop such
 * consultations instead.
 */
const UNKNOWN_CHILD: ConsultationChild = { firstName: "unknown", sex: GENDER.F }

/** Consultations of children who are no longer in the family are left out. */
export const withChildren = (
  list: readonly (ServerConsultation | null)[],
  children: readonly Kid[],
) =>
  list.flatMap(consultation => {
    // A null entry gives null here and is dropped in the same way as a consultation whose child
    // isn't found.
    const child = consultation && children.find(({ id }) => id === consultation.childId)
    return child ? [toScreenForm(consultation, child)] : []
  })

export const useConsultationCategories = () =>
  useAuthenticatedQuery({
    queryKey: CONSULTATIONS_QUERY_KEYS.getCategories,
    queryFn: consultations.getCategories,
    select: ({ data }) => data,
  })

/**
 * Defined outside the hook to keep one identity: TanStack Query runs a select again when the
 * function differs, and each run makes new Date objects.
 */
const toSlots = ({ data }: ApiResponse<ServerSlot[]>): ConsultationSlot[] =>
  data.map(({ startDate, endDate }) => ({
    startDate: new Date(startDate),
    endDate: new Date(endDate),
  }))

export const useConsultationAvailableSlots = () =>
  useAuthenticatedQuery({
    queryKey: CONSULTATIONS_QUERY_KEYS.getAvailableSlots,
    queryFn: consultations.getAvailableSlots,
    select: toSlots,
  })

const useConsultationList = (
  queryKey: string[],
  queryFn: typeof consultations.upcoming,
  enabled?: boolean,
) => {
  const children = useSelectCurrentChildren()
  const query = useAuthenticatedQuery({
    queryKey,
    queryFn,
    enabled,
    // Only unwraps the answer. Matching the children here would tie the result to the query, while
    // the memo below also follows the family.
    select: ({ data }) => data,
    ...OF_BOTH_PARENTS,
  })
  // The family can change while the list stays.
  const data = useMemo(
    () => query.data && withChildren(query.data, children),
    [query.data, children],
  )
  // The matched list takes the place of the raw one. It is undefined until the answer is there,
  // and an empty array if there is nothing to show.
  return { ...query, data }
}

export const useUpcomingConsultations = (enabled = true) =>
  useConsultationList(CONSULTATIONS_QUERY_KEYS.upcoming, consultations.upcoming, enabled)

export const useConsultationHistory = () =>
  useConsultationList(CONSULTATIONS_QUERY_KEYS.getHistory, consultations.history)

/**
 * Tells three cases apart. While nothing has been read, `data` is undefined and `isGone` false; if
 * the server finds no such consultation, `data` is undefined and `isGone` true; otherwise `data`
 * is filled, with a placeholder if the child isn't in the family.
 */
export const useConsultationDetail = (id?: number, enabled = true) => {
  const children = useSelectCurrentChildren()
  const query = useAuthenticatedQuery({
    queryKey: CONSULTATIONS_QUERY_KEYS.getOne(id),
    queryFn: () => consultations.getOne({ id }),
    enabled: enabled && id !== undefined,
    // The data of a query can't be undefined.
    select: ({ data }) => data[0] ?? null,
    ...OF_BOTH_PARENTS,
  })
  // Undefined means not read yet and null means not found, so the test for null below has to stay
  // strict: a loose one would report a consultation as gone while it loads.
  const { data: consultation } = query
  /** Cancelled, by the other parent or on another phone. */
  const isGone = consultation === null || getErrorStatus(query.error) === 404
  const data = useMemo(() => {
    if (!consultation) return undefined
    const child = children.find(each => each.id === consultation.childId)
    return toScreenForm(consultation, child ?? UNKNOWN_CHILD)
  }, [consultation, children])

  const isUnknown = data?.child.firstName === UNKNOWN_CHILD.firstName
  const client = useQueryClient()
  // Depends on the flag rather than on the data, so the user's record is asked for once and not in
  // a loop if the child stays unknown. Once the child arrives, the memo above gives the real one.
  useEffect(() => {
    // The child may have been added on the other parent's phone.
    if (isUnknown) void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
  }, [isUnknown, client])
  useEffect(() => {
    if (!isGone) return
    // The upcoming list and the therapies may still show the cancelled consultation. This hook
    // doesn't know which therapy it belongs to, so all their details are refreshed.
    void client.invalidateQueries({ queryKey: CONSULTATIONS_QUERY_KEYS.upcoming })
    void client.invalidateQueries({ queryKey: THERAPY_DETAIL_QUERY_KEYS.ALL_DETAIL() })
  }, [isGone, client])
  return { ...query, data, isGone }
}

export const useCheckPaymentMethods = () =>
  useAuthenticatedQuery({
    queryKey: ["checkPaymentMethods"],
    queryFn: payments.checkPaymentMethods,
  })

/**
 * The token is cached for each code, so another call doesn't get the token of the one before. It
 * is handed out as `tokboxToken`, in place of the query's `data`.
 */
export const useGetTokboxToken = (visioCode = "") => {
  const { data, ...query } = useAuthenticatedQuery({
    queryKey: ["tokboxToken", visioCode],
    queryFn: () => consultations.getTokBoxToken(visioCode),
    select: ({ data }) => data.user_tok_token,
  })
  return { ...query, tokboxToken: data }
}

/**
 * A created entry replaces one with the same id, so a booking that a refresh has already brought
 * in isn't listed twice. With 4 at 10:00 and 7 at 15:00, creating 7 anew at 9:00 gives 7, 4. An id
 * that isn't in the list removes nothing.
 */
interface ListChange {
  created?: ServerConsultation
  deletedId?: number
}

/** The upcoming list after a booking or a cancellation, earliest first. */
export const changeUpcoming = (
  list: readonly ServerConsultation[],
  { created, deletedId }: ListChange,
) =>
  [
    ...list.filter(({ id }) => id !== deletedId && id !== created?.id),
    ...(created ? [created] : []),
  ].sort((one, other) => Date.parse(one.start) - Date.parse(other.start))

/** A list that hasn't been read yet stays unread. */
const updateUpcomingConsultationsCache = (client: QueryClient, change: ListChange) =>
  client.setQueryData<ApiResponse<ServerConsultation[]>>(
    CONSULTATIONS_QUERY_KEYS.upcoming,
    answer => answer && { ...answer, data: changeUpcoming(answer.data, change) },
  )

const refreshSlots = (client: QueryClient) =>
  client.invalidateQueries({ queryKey: CONSULTATIONS_QUERY_KEYS.getAvailableSlots })

/**
 * Shared by both kinds of booking. The upcoming list is read again after any failure, the slots
 * and the user's record only when the error points to them. Nothing waits for these reads, so the
 * caller's own handler runs right after.
 */
const afterRefusal = (client: QueryClient, error: unknown) => {
  // It may have been booked all the same, and only the answer got lost.
  void client.invalidateQueries({ queryKey: CONSULTATIONS_QUERY_KEYS.upcoming })
  if (isSlotTaken(error)) void refreshSlots(client)
  // The other phone may have spent the credit.
  if (isCoverRefused(error)) void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
}

/**
 * Wrapped as an answer with a list of one, because the detail's select takes the first element of
 * `data`. A bare consultation under this key would break it.
 */
const storeDetail = (client: QueryClient, consultation: ServerConsultation) =>
  client.setQueryData(CONSULTATIONS_QUERY_KEYS.getOne(consultation.id), { data: [consultation] })

interface BookingHandlers {
  /** Called even if the screen has closed meanwhile, as they keep the store right. */
  onSuccess?: (booking: WithPayment) => void
  /**
   * Gets the booking as well, so that the caller can tell by `paymentIntentId` which payment the
   * failure belongs to.
   */
  onError?: (error: unknown, booking: WithPayment) => void
}

export const useCreateConsultation = ({ onSuccess, onError }: BookingHandlers = {}) =>
  useMutationCall({
    mutationKey: CONSULTATIONS_QUERY_KEYS.create,
    mutationFn: consultations.create,
    meta: TOLD_BY_SCREEN,
    // The caches are updated before the caller's handler runs, so a screen that it opens already
    // finds the new consultation.
    onSuccess: ({ data }, booking, _, { client }) => {
      void refreshSlots(client)
      // The entry in the upcoming list goes without these two fields; the detail keeps the full
      // answer.
      const { reason: _reason, visioCode: _code, ...created } = data
      updateUpcomingConsultationsCache(client, { created })
      storeDetail(client, data)
      onSuccess?.(booking)
    },
    onError: (error, booking, _, { client }) => {
      afterRefusal(client, error)
      onError?.(error, booking)
    },
  })

export const useCreateTherapyConsultation = ({
  therapyItemId,
  onSuccess,
  onError,
}: BookingHandlers & { therapyItemId: string }) =>
  useMutationCall({
    mutationFn: consultations.therapyCreate,
    meta: TOLD_BY_SCREEN,
    onSuccess: ({ data }, booking, _, { client }) => {
      void refreshSlots(client)
      storeDetail(client, data)
      // Links the cached therapy to its new consultation without another request. A therapy that
      // hasn't been read stays unread, as setQueryData ignores undefined.
      client.setQueryData<ApiResponse<ServerTherapyDetail>>(
        THERAPY_DETAIL_QUERY_KEYS.DETAIL(therapyItemId),
        answer => answer && { ...answer, data: { ...answer.data, consultationId: data.id } },
      )
      onSuccess?.(booking)
    },
    onError: (error, booking, _, { client }) => {
      afterRefusal(client, error)
      onError?.(error, booking)
    },
  })

/**
 * Updates the cached lists, and the user's record, which tells how many free consultations are
 * left.
 */
const afterCancelling = (client: QueryClient, deletedId: number) => {
  // The removal is known here and shows at once. The freed slot and the remaining credit are known
  // to the server alone, so those are read again.
  updateUpcomingConsultationsCache(client, { deletedId })
  void refreshSlots(client)
  void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
}

export const useCancelConsultation = (id: number) =>
  useMutationCall({
    mutationKey: CONSULTATIONS_QUERY_KEYS.cancel,
    mutationFn: () => consultations.cancel({ id }),
    // Uses the id given to the hook, since this mutation is called without variables.
    onSuccess: (_data, _variables, _, { client }) => afterCancelling(client, id),
  })

export const useCancelTherapyConsultation = ({
  therapyItemId,
}: {
  therapyItemId: number | string
}) =>
  useMutationCall({
    mutationFn: consultations.therapyCancel,
    meta: { failureMessage: "THERAPY.ERROR.DEFAULT.MESSAGE" },
    // Here the id comes from the call itself, as the hook is only told which therapy item the
    // consultation belongs to.
    onSuccess: (_data, { id }, _, { client }) => {
      afterCancelling(client, id)
      const queryKey = THERAPY_DETAIL_QUERY_KEYS.DETAIL(therapyItemId)
      // The therapy is read again rather than edited in place, so the server decides what it shows
      // after the cancellation.
      void client.invalidateQueries({ queryKey })
    },
  })
