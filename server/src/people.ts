import type { Key } from "./database/collection.ts"
import type { Database } from "./database/database.ts"
import { OWNERS, type OwnerKind } from "./database/owners.ts"

export interface Identity {
  provider: "google" | "apple"
  /** The provider's id of the person. E-mail addresses can change hands. */
  subject: string
}

export interface Account {
  id: number
  email: string
  /** The address and the number that the user has proven. Others aren't used. */
  provenEmail?: string
  provenPhone?: string
  firstName: string
  phone: string
  /** Missing if the user signed up with a provider and never chose a password. */
  passwordHash?: string
  identities: Identity[]
  twoFAActivated: boolean
  /** The family whose records the account sees: that of its host while it is a guest. */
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
  /** The mother, even if the other parent has entered it. */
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
  /** The account that invites. */
  appUserId: number
  targetEmail: string
}

export const hasProvenEmail = ({ email, provenEmail }: Account) => email === provenEmail
export const hasProvenPhone = ({ phone, provenPhone }: Account) => phone === provenPhone

export type People = ReturnType<typeof createPeople>

/** Accounts, and whose records they see. A family has one founder and at most one guest. */
export const createPeople = (database: Database) => {
  const accounts = database.collection<Account>("accounts")
  /** A family is removed with its founder. */
  const families = database.collection<{ appUserId: number }>("families")
  const children = database.collection<Child>("children")
  const pregnancies = database.collection<Pregnancy>("pregnancies")
  const invitations = database.collection<Invitation>("invitations")

  const members = (familyId: number) => accounts.where("familyId", familyId)

  /**
   * The families whose records are shared: a guest's own family comes along, and leaves with the
   * guest.
   */
  const visibleFamilyIds = (familyId: number) =>
    new Set([familyId, ...members(familyId).map(account => account.ownFamilyId)])

  const childrenOf = (familyId: number) =>
    [...visibleFamilyIds(familyId)].flatMap(id => children.of(id))

  const pregnanciesOf = (familyId: number) =>
    members(familyId).flatMap(({ id }) => pregnancies.of(id))

  /** Whether a record belongs to a family, directly or through its owner, such as a task's list. */
  const isOfFamily = (familyId: number, collection: string, key: Key): boolean => {
    if (collection === OWNERS.family.collection) return visibleFamilyIds(familyId).has(Number(key))
    if (collection === OWNERS.user.collection) return accounts.get(key)?.familyId === familyId
    const owner = database.ownerOf(collection, key)
    return owner !== undefined && isOfFamily(familyId, owner.collection, owner.key)
  }

  /** The only woman of a family, or else the only member who isn't known to be a man. */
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
    /** Whether a person or record belongs to the account or its family. */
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
      // Reads the account again, as it may have changed since the caller read it.
      return accounts.set(account.id, { ...(accounts.get(account.id) ?? account), ...changes })
    },
  }
}
