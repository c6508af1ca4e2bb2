import { getBirthInformation } from "./dates"
import type { UserLocale, UserSex } from "./locale"

export const GENDER = { M: "m", F: "f" } as const
export type Gender = (typeof GENDER)[keyof typeof GENDER]

/** The form in which "none" is stored for a pregnancy. */
export type EmptyRecord = Record<string, never>

export interface Kid {
  id: number
  firstName: string
  sex: Gender
  /** "YYYY-MM-DD" */
  birthDay: string
  image?: string
}

/** Before the first birthday more is tracked. */
export const isBaby = ({ birthDay }: Pick<Kid, "birthDay">) =>
  getBirthInformation(birthDay).years < 1

export interface ServerPregnancy {
  id: number
  /** The due day: "YYYY-MM-DD", or from the server a date-time text. */
  expectedEnd: string
  /** "YYYY-MM-DD", once it has ended. */
  endDate?: string
  active?: boolean
  keepInCycleData?: boolean
  multiple?: boolean
  appUserId?: number
  born?: boolean
  interrupted?: boolean
}

/** The dates that are computed from the due day. */
export type PregnancyDates = {
  /** "YYYY-MM-DD", two weeks after the start of the amenorrhea. */
  start: string
  amenorrheaWeeks: number
  /** 1 to 9 */
  currentMonth: number
  elapsedMonths: number
}

export type Pregnancy = ServerPregnancy & PregnancyDates

export interface FamilyInvite {
  id: number
  appUser?: { firstName: string } | null
  targetEmail?: string
}

export interface CoParent {
  email: string
  firstName: string
  previousFamilyId?: number
}

export interface TherapyItemEntry {
  id: number
  therapySlug: string
}

export interface UserProfile {
  sex?: UserSex
  campaign_name?: string
  campaign_id?: string
  adset_name?: string
  adset_id?: string
  ad_name?: string
  ad_id?: string
  /** Gives this user the assistant's chat even while it is switched off. */
  aiChatTester?: boolean
}

/** Every field can be missing: nobody is signed in, or only a sign-in answer has arrived. */
export interface AppUser {
  id?: number
  email?: string
  phone?: string
  firstName?: string
  image?: string
  locale?: UserLocale
  kids?: Kid[]
  pregnancy?: Pregnancy | EmptyRecord
  previousPregnancy?: Pregnancy
  pregnancies?: Pregnancy[]
  scenarios?: string[]
  therapyItems?: TherapyItemEntry[]
  profile?: UserProfile | null
  familyId?: number
  coparent?: CoParent | null
  pendingInvite?: FamilyInvite | null
  /** The plan that an employer or insurer has paid for. */
  companyPlanAlias?: string | null
  /** How many free video consultations are left. */
  consultationsNumber?: number | null
  sharedFamily?: unknown
  device?: { id?: string; adjustId?: string; adid?: string } | null
  anonymousResearchConsent?: boolean
  isAppTester?: boolean
  twoFAActivated?: boolean
}

/** Tells a real pregnancy from none and from the empty record. */
export const isPregnancy = <T extends ServerPregnancy>(
  value: T | EmptyRecord | null | undefined,
): value is T => !!value && "id" in value && "expectedEnd" in value

const getEnd = ({ endDate, expectedEnd }: ServerPregnancy) => endDate ?? expectedEnd

/** The current pregnancy, or else the one that ended last. */
export const getLastPregnancy = ({
  pregnancy,
  pregnancies = [],
}: Pick<AppUser, "pregnancy" | "pregnancies">): Pregnancy | undefined =>
  isPregnancy(pregnancy)
    ? pregnancy
    : [...pregnancies].sort((one, other) => (getEnd(one) < getEnd(other) ? 1 : -1)).at(0)

/**
 * Whether the family has lost its last pregnancy. What belongs to one then steps back: it can be
 * read, and neither offers nor asks anything.
 */
export const isAfterLoss = (user: Pick<AppUser, "pregnancy" | "pregnancies">) =>
  !isPregnancy(user.pregnancy) && !!getLastPregnancy(user)?.interrupted
