import { randomUUID } from "node:crypto"
import type { Services } from "../app.ts"
import { languageOf } from "../content/library.ts"
import { inLanguage } from "../content/translations.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { type FollowedProgram, findFollowed, includesConsultation } from "../therapies/followed.ts"
import { CATEGORIES } from "./categories.ts"
import { openPayments, type Payment } from "./payments.ts"
import { describeTime, listOpeningHours, type Slot, toSlot } from "./timetable.ts"

const CANCELLATION_MS = 24 * 3_600_000

export interface Consultation {
  id: number
  /** The account that has booked it. */
  appUserId: number
  childId: number
  start: string
  end: string
  reason: string
  phoneOnly: boolean
  /** Addresses of uploaded pictures. */
  files: string[]
  /** The id of the video call. */
  visioCode: string
  /** The professional's notes for the family. */
  patientEmailContent: string
  /** Missing if a credit or a programme covers it. */
  paymentIntentId?: string
  therapyItemId?: number
  cancelledAt?: string
}

export interface Booking extends Slot {
  categoryId: number
  childId: number
  reason: string
  phoneOnly: boolean
  files: string[]
  paymentIntentId?: string
  program?: { therapySlug: string; therapyItemId: number }
}

const MAILS = {
  booked: {
    en: "Your consultation is confirmed: {time} (Paris time).",
    fr: "Votre consultation est confirmée : {time} (heure de Paris).",
    es: "Tu consulta está confirmada: {time} (hora de París).",
  },
  cancelled: {
    en: "Your consultation of {time} (Paris time) is cancelled.",
    fr: "Votre consultation du {time} (heure de Paris) est annulée.",
    es: "Tu consulta del {time} (hora de París) se ha cancelado.",
  },
}

const byStart = (one: { start: string }, other: { start: string }) =>
  one.start.localeCompare(other.start)

const overlaps = (slot: Slot, { start, end }: Consultation) =>
  slot.startDate < end && start < slot.endDate

/** Consultations, with all rules about who may book and cancel them. */
export const openConsultations = (services: Services) => {
  const { database, people, media, outbox } = services
  const consultations = database.collection<Consultation>("consultations")
  /** Slots that differ from the opening hours, by their start. */
  const slotChanges = database.collection<Slot & { isOpen: boolean }>("slotChanges")
  const payments = openPayments(services)

  const listStanding = () => consultations.all().filter(({ cancelledAt }) => !cancelledAt)

  const listFree = (now = Date.now()) => {
    const slots = new Map(listOpeningHours(now).map(slot => [slot.startDate, slot]))
    for (const { isOpen, ...slot } of slotChanges.all())
      if (isOpen) slots.set(slot.startDate, slot)
      else slots.delete(slot.startDate)
    const taken = listStanding()
    return [...slots.values()]
      .filter(slot => Date.parse(slot.startDate) > now)
      .filter(slot => !taken.some(consultation => overlaps(slot, consultation)))
      .sort((one, other) => one.startDate.localeCompare(other.startDate))
  }

  /** Both parents see each other's consultations. */
  const listOfFamily = ({ familyId }: Account) =>
    people
      .members(familyId)
      .flatMap(({ id }) => consultations.of(id))
      .filter(({ cancelledAt }) => !cancelledAt)
      .sort(byStart)

  const find = (account: Account, known: Consultation | undefined) => {
    if (!known) refuse(404, "There is no such consultation.")
    if (!people.isOurs(account, "user", known.appUserId))
      refuse(403, "This consultation belongs to somebody else.")
    return known
  }

  const findStanding = (account: Account, known: Consultation | undefined) => {
    const consultation = find(account, known)
    return consultation.cancelledAt ? refuse(404, "This consultation was cancelled.") : consultation
  }

  const ofProgram = (item: FollowedProgram) =>
    consultations.where("therapyItemId", item.id).findLast(({ cancelledAt }) => !cancelledAt)

  const write = (account: Account, kind: "booked" | "cancelled", { start }: Consultation) => {
    const language = languageOf(account.locale)
    const text = inLanguage(MAILS[kind], language, "consultation").replace(
      "{time}",
      describeTime(start, language),
    )
    outbox.send({ way: "email", to: account.email, text })
  }

  /** Returns what covers the consultation, or refuses. Changes nothing. */
  const findCover = (account: Account, { categoryId, paymentIntentId, program }: Booking) => {
    const item = program && findFollowed(services, account, program.therapyItemId)
    if (item && item.therapySlug !== program?.therapySlug)
      refuse(400, "therapySlug: this isn't the programme that is followed.")
    if (paymentIntentId) {
      const category = CATEGORIES.find(({ id }) => id === categoryId)
      if (item && category?.slug !== item.therapySlug)
        refuse(400, "categoryId: this category isn't the programme's.")
      return { item, payment: payments.assertUsable(paymentIntentId, account, categoryId) }
    }
    if (item) {
      if (!includesConsultation(item)) refuse(402, "This programme includes no consultation.")
      if (ofProgram(item)) refuse(402, "The programme's consultation is booked already.")
      return { item }
    }
    if (!CATEGORIES.some(({ id }) => id === categoryId))
      refuse(400, "categoryId: there is no such category.")
    if (!account.consultationsNumber) refuse(402, "This consultation has to be paid.")
    return {}
  }

  /**
   * Finds the consultation if the same booking was sent before. A second payment for it is
   * refunded.
   */
  const findRepeated = (account: Account, { childId, startDate, paymentIntentId }: Booking) => {
    const known = consultations
      .of(account.id)
      .find(each => each.childId === childId && each.start === startDate && !each.cancelledAt)
    if (known && paymentIntentId && paymentIntentId !== known.paymentIntentId)
      payments.refund(paymentIntentId, account)
    return known
  }

  const store = (
    account: Account,
    { startDate, endDate, childId, reason, phoneOnly, files }: Booking,
    { item, payment }: { item?: FollowedProgram; payment?: Payment },
  ) => {
    const id = consultations.nextId()
    if (payment) payments.use(payment, id)
    else if (!item)
      people.change(account, { consultationsNumber: (account.consultationsNumber ?? 0) - 1 })
    return consultations.set(id, {
      id,
      appUserId: account.id,
      childId,
      start: startDate,
      end: endDate,
      reason,
      phoneOnly,
      files,
      visioCode: randomUUID(),
      patientEmailContent: "",
      ...(payment && { paymentIntentId: payment.id }),
      ...(item && { therapyItemId: item.id }),
    })
  }

  return {
    payments,
    listFree,
    listStanding,
    listOfFamily,
    ofProgram,
    find: (account: Account, id: number) => findStanding(account, consultations.get(id)),
    findCall: (account: Account, visioCode: string) =>
      findStanding(account, consultations.where("visioCode", visioCode)[0]),

    /** Synchronous, so that nobody can book the slot between the check and the booking. */
    book(account: Account, booking: Booking) {
      if (!people.isOurs(account, "child", booking.childId))
        refuse(403, "childId: this is no child of the family.")
      const repeated = findRepeated(account, booking)
      if (repeated) return repeated
      for (const address of booking.files)
        media.assertOwn(
          media.idIn(address, account) ?? refuse(400, "files: no such upload."),
          account,
        )
      const cover = findCover(account, booking)
      const isFree = listFree().some(
        slot => slot.startDate === booking.startDate && slot.endDate === booking.endDate,
      )
      if (!isFree) refuse(404, "This slot is no longer free.")
      const booked = store(account, booking, cover)
      write(account, "booked", booked)
      return booked
    },

    cancel(account: Account, id: number) {
      const known = find(account, consultations.get(id))
      if (known.cancelledAt) return
      if (Date.parse(known.start) - Date.now() <= CANCELLATION_MS)
        refuse(403, "A consultation can be cancelled up to 24 hours before it starts.")
      consultations.set(id, { ...known, cancelledAt: new Date().toISOString() })
      const booker = people.accounts.get(known.appUserId) ?? account
      if (known.paymentIntentId) payments.refund(known.paymentIntentId, booker, id)
      else if (!known.therapyItemId)
        people.change(booker, { consultationsNumber: (booker.consultationsNumber ?? 0) + 1 })
      write(booker, "cancelled", known)
    },

    open(start: number, minutes?: number) {
      const slot = toSlot(start, minutes)
      return slotChanges.set(slot.startDate, { ...slot, isOpen: true })
    },

    takeAway(start: number) {
      const slot = toSlot(start)
      slotChanges.set(slot.startDate, { ...slot, isOpen: false })
    },
  }
}
