import type { Key } from "./database/collection.ts"
import type { Database } from "./database/database.ts"
import { OWNERS, type OwnerKind } from "./database/owners.ts"

export interface Identity {
  provider: "google" | "apple"
  /** The provider's own name for the person; an e-mail address can change hands. */
  subject: string
}

export interface Account {
  id: number
  email: string
  /** The address and the number that the user has shown to be theirs. Others count for nothing. */
  provenEmail?: string
  provenPhone?: string
  firstName: string
  phone: string
  /** Absent for who signed up with a provider and never chose one. */
  passwordHash?: string
  identities: Identity[]
  twoFAActivated: boolean
  /** The family whose records this account sees; another one than its own while it is a guest. */
  familyId: number
  ownFamilyId: number
  locale: string
  storeCountryIso2: string
  createdAt: string
  scenarios: string[]
  profile: Record<string, unknown>
  device: { id?: string; type?: string; adid?: string; adjustId?: string }
  mediaId?: string
  anonymousResearchConsent?: boolean
  consents?: { newsLetter: boolean; survey: boolean }
  /** Consultations that need no payment. */
  consultationsNumber?: number
  companyPlanAlias?: string
}

export interface Child {
  id: number
  familyId: number
  firstName: string
  sex: "f" | "m"
  birthDay: string
  mediaId?: string
}

export interface Pregnancy {
  id: number
  /** The mother, whoever of the two parents has entered it. */
  appUserId: number
  expectedEnd: string
  multiple: boolean
  active: boolean
  born: boolean
  interrupted: boolean
  keepInCycleData: boolean
  endDate?: string
}

export interface Invitation {
  id: number
  /** Who invites. */
  appUserId: number
  targetEmail: string
}

export const hasProvenEmail = ({ email, provenEmail }: Account) => email === provenEmail
export const hasProvenPhone = ({ phone, provenPhone }: Account) => phone === provenPhone

export type People = ReturnType<typeof createPeople>

/** Accounts and whom they may see. A family has one founder and at most one guest. */
export const createPeople = (database: Database) => {
  const accounts = database.collection<Account>("accounts")
  /** A family goes with its founder. */
  const families = database.collection<{ appUserId: number }>("families")
  const children = database.collection<Child>("children")
  const pregnancies = database.collection<Pregnancy>("pregnancies")
  const invitations = database.collection<Invitation>("invitations")

  const members = (familyId: number) => accounts.where("familyId", familyId)

  /** A guest brings the records of the own family along, and takes them back when leaving. */
  const visibleFamilyIds = (familyId: number) =>
    new Set([familyId, ...members(familyId).map(account => account.ownFamilyId)])

  const childrenOf = (familyId: number) =>
    [...visibleFamilyIds(familyId)].flatMap(id => children.of(id))

  const pregnanciesOf = (familyId: number) =>
    members(familyId).flatMap(({ id }) => pregnancies.of(id))

  /** A list belongs to the family of its child, a task to that of its list, and so on. */
  const isOfFamily = (familyId: number, collection: string, key: Key): boolean => {
    if (collection === OWNERS.family.collection) return visibleFamilyIds(familyId).has(Number(key))
    if (collection === OWNERS.user.collection) return accounts.get(key)?.familyId === familyId
    const owner = database.ownerOf(collection, key)
    return owner !== undefined && isOfFamily(familyId, owner.collection, owner.key)
  }

  /** The one woman of a family, or the one member who isn't known to be a man. */
  const motherIn = (familyId: number) => {
    const only = (matches: (sex: unknown) => boolean) => {
      const found = members(familyId).filter(({ profile }) => matches(profile.sex))
      return found.length === 1 ? found[0] : undefined
    }
    return only(sex => sex === "feminine") ?? only(sex => sex !== "masculine")
  }

  return {
    accounts,
    children,
    pregnancies,
    invitations,
    members,
    visibleFamilyIds,
    childrenOf,
    pregnanciesOf,
    motherIn,
    /** Whether somebody or something belongs to the account or its family. */
    isOurs: ({ familyId }: Account, kind: OwnerKind, id: number) =>
      isOfFamily(familyId, OWNERS[kind].collection, id),
    founderOf: (familyId: number) => families.get(familyId)?.appUserId,
    coparentOf: (account: Account) =>
      members(account.familyId).find(member => member.id !== account.id),
    accountByEmail: (email: string) => accounts.where("email", email)[0],
    accountByIdentity: ({ provider, subject }: Identity) =>
      accounts.find(({ identities }) =>
        identities.some(known => known.provider === provider && known.subject === subject),
      ),

    createAccount(
      details: Pick<Account, "email" | "firstName" | "locale"> & Partial<Account>,
    ): Account {
      const id = accounts.nextId()
      const familyId = families.nextId()
      const account = accounts.set(id, {
        phone: "",
        identities: [],
        twoFAActivated: false,
        storeCountryIso2: "unknown",
        createdAt: new Date().toISOString(),
        scenarios: [],
        profile: {},
        device: {},
        ...details,
        id,
        familyId,
        ownFamilyId: familyId,
      })
      families.set(familyId, { appUserId: id })
      return account
    },

    change(account: Account, changes: Partial<Account>): Account {
      // The newest record: the caller may have waited for something since it was read.
      return accounts.set(account.id, { ...(accounts.get(account.id) ?? account), ...changes })
    },
  }
}
