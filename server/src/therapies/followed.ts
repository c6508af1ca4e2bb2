import type { Services } from "../app.ts"
import { LANGUAGES } from "../content/library.ts"
import { dayAgo } from "../demo/days.ts"
import { getFormSlug } from "../forms/formLibrary.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import { findProgramme, type Kind, type Programme } from "./programmes.ts"

/** A programme that somebody follows. */
export interface FollowedProgram {
  id: number
  appUserId: number
  therapySlug: string
  followedAt?: string
  /** The child that was chosen for it, and when: from then on the sessions open. */
  childId?: number
  startedAt?: string
  /** What is done, as "post/3". */
  done?: string[]
  /** The answers to its forms, by who has given them. */
  answers?: Partial<Record<FormType, Record<number, number>>>
}

/** So old may a child be, in days, for whom the weeks after the birth begin at once. */
const NEWBORN_DAYS = 28

export const includesConsultation = ({ therapySlug }: FollowedProgram) =>
  findProgramme(therapySlug)?.includeConsultation ?? false

/** Both parents go through a child's programme together; one for a parent is that parent's own. */
const isShared = ({ therapySlug }: FollowedProgram) =>
  findProgramme(therapySlug)?.target === "child"

type Access = Pick<Services, "database" | "people">

const itemsOf = ({ database }: Access) => database.collection<FollowedProgram>("therapyItems")

/** A programme that the caller follows, alone or with the family. */
export const findFollowed = (services: Access, account: Account, id: number) => {
  const item = itemsOf(services).get(id)
  if (!item) refuse(404, "There is no such programme.")
  const isOurs = isShared(item)
    ? services.people.isOurs(account, "user", item.appUserId)
    : item.appUserId === account.id
  if (!isOurs) refuse(403, "This programme belongs to somebody else.")
  return item
}

/** What an account follows, the oldest first. */
export const listFollowed = (services: Access, account: Account) =>
  services.people
    .members(account.familyId)
    .flatMap(({ id }) => itemsOf(services).of(id))
    .filter(item => item.appUserId === account.id || isShared(item))
    .sort((one, other) => one.id - other.id)

export const follow = (services: Access, account: Account, { slug }: Programme) => {
  const known = listFollowed(services, account).find(({ therapySlug }) => therapySlug === slug)
  if (known) return known
  const id = itemsOf(services).nextId()
  const followedAt = new Date().toISOString()
  return itemsOf(services).set(id, { id, appUserId: account.id, therapySlug: slug, followedAt })
}

/** The child that is chosen first stays: the other parent may still have the question open. */
export const linkChild = (
  services: Access,
  account: Account,
  item: FollowedProgram,
  childId: number,
) => {
  if (item.childId === childId) return
  if (item.childId && services.people.isOurs(account, "child", item.childId))
    refuse(403, "The programme has begun for another child.")
  itemsOf(services).set(item.id, { ...item, childId, startedAt: new Date().toISOString() })
}

/**
 * The child that a programme is for. The weeks after a birth find theirs themselves: who is newly
 * born when they are followed, else the next child that the family adds.
 */
export const findChild = ({ people }: Access, item: FollowedProgram, { trigger }: Programme) => {
  const familyId = people.accounts.get(item.appUserId)?.familyId
  if (familyId === undefined) return undefined
  const children = people.childrenOf(familyId).sort((one, other) => one.id - other.id)
  if (item.childId || trigger !== "NEW_BORN") return children.find(({ id }) => id === item.childId)
  const followedAt = Date.parse(item.followedAt ?? "") || Date.now()
  const firstDay = dayAgo(NEWBORN_DAYS - 1 + Math.floor((Date.now() - followedAt) / 86_400_000))
  return children.find(({ id, birthDay }) => id > item.id || birthDay >= firstDay)
}

type FormType = keyof Programme["forms"]
const FORM_TYPES: FormType[] = ["onboarding", "offboarding"]

/** Answers to a programme's form count for all in whose lists the programme stands. */
export const rememberAnswers = (
  services: Access,
  account: Account,
  formSlug: string,
  answersId: number,
) => {
  for (const item of listFollowed(services, account)) {
    const forms = findProgramme(item.therapySlug)?.forms ?? {}
    const type = FORM_TYPES.find(each => {
      const slug = forms[each]
      return slug && LANGUAGES.some(language => getFormSlug(slug, language) === formSlug)
    })
    if (!type) continue
    const given = { ...item.answers?.[type], [account.id]: answersId }
    itemsOf(services).set(item.id, { ...item, answers: { ...item.answers, [type]: given } })
  }
}

/** The tracker components name their kinds in two spellings, and the app reads exactly these. */
const TRACKERS: Record<Kind, string> = {
  video: "therapy-tracker.video",
  audio: "therapy_tracker_audio",
  post: "therapy_tracker_post",
  guide: "therapy_tracker_guide",
}

const toTracker = (mark: string) => {
  const [kind, id] = mark.split("/")
  return { id: Number(id), __component: TRACKERS[kind as Kind] }
}

export const markDone = (services: Access, item: FollowedProgram, marks: string[]) =>
  itemsOf(services).set(item.id, {
    ...item,
    done: [...new Set([...(item.done ?? []), ...marks])],
  })

/** How far somebody is in a programme. */
export const describeProgress = (
  services: Access,
  account: Account,
  item: FollowedProgram,
  programme: Programme,
) => {
  const child = findChild(services, item, programme)
  const { onboarding, offboarding } = item.answers ?? {}
  return {
    // One for a pregnancy waits for no child.
    started: programme.forPregnancy || child !== undefined,
    startDate: item.startedAt ?? item.followedAt ?? null,
    childId: child?.id,
    onboardingCompleted: onboarding !== undefined,
    offboardingCompleted: offboarding !== undefined,
    // Nobody changes the other parent's answers.
    onboardingAnswersId: onboarding?.[account.id],
    offboardingAnswersId: offboarding?.[account.id],
    trackers: (item.done ?? []).map(toTracker),
  }
}
