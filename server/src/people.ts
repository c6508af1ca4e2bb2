import type { Journal } from "./journal.ts"

export interface Identity {
  provider: "google" | "apple"
  /** The provider's own name for the person; an e-mail address can change hands. */
  subject: string
}

export interface Account {
  id: number
  email: string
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
  pushTokens: string[]
  mediaId?: string
  anonymousResearchConsent?: boolean
  consents?: { newsLetter: boolean; survey: boolean }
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
  fromId: number
  targetEmail: string
}

export type People = ReturnType<typeof createPeople>

/** Accounts and whom they may see. A family has one founder and at most one guest. */
export const createPeople = (journal: Journal) => {
  const accounts = journal.collection<Account>("accounts")
  const families = journal.collection<{ founderId: number }>("families")
  const children = journal.collection<Child>("children")
  const pregnancies = journal.collection<Pregnancy>("pregnancies")
  const invitations = journal.collection<Invitation>("invitations")

  const members = (familyId: number) =>
    accounts.all().filter(account => account.familyId === familyId)

  /** A guest brings the records of the own family along, and takes them back when leaving. */
  const visibleFamilyIds = (familyId: number) =>
    new Set([familyId, ...members(familyId).map(account => account.ownFamilyId)])

  const childrenOf = (familyId: number) => {
    const visible = visibleFamilyIds(familyId)
    return children.all().filter(child => visible.has(child.familyId))
  }

  const pregnanciesOf = (familyId: number) => {
    const parents = new Set(members(familyId).map(account => account.id))
    return pregnancies.all().filter(pregnancy => parents.has(pregnancy.appUserId))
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
    coparentOf: (account: Account) =>
      members(account.familyId).find(member => member.id !== account.id),
    accountByEmail: (email: string) => accounts.find(account => account.email === email),
    accountByIdentity: ({ provider, subject }: Identity) =>
      accounts.find(({ identities }) =>
        identities.some(known => known.provider === provider && known.subject === subject),
      ),

    createAccount(
      details: Pick<Account, "email" | "firstName" | "locale"> & Partial<Account>,
    ): Account {
      const id = accounts.nextId()
      const familyId = families.nextId()
      families.set(familyId, { founderId: id })
      return accounts.set(id, {
        phone: "",
        identities: [],
        twoFAActivated: false,
        storeCountryIso2: "unknown",
        createdAt: new Date().toISOString(),
        scenarios: [],
        profile: {},
        device: {},
        pushTokens: [],
        ...details,
        id,
        familyId,
        ownFamilyId: familyId,
      })
    },

    change(account: Account, changes: Partial<Account>): Account {
      return accounts.set(account.id, { ...account, ...changes })
    },
  }
}
