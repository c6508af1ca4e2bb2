import { deepMerge } from "./merge"
import { formatNullablePregnancy, formatPregnancy, refreshPregnancy } from "./pregnancy"
import {
  type AppUser,
  type EmptyRecord,
  isPregnancy,
  type Kid,
  type Pregnancy,
  type ServerPregnancy,
} from "./user"

/** A user record as the server sends it: its pregnancies aren't dated yet. */
export interface ServerUser
  extends Omit<AppUser, "pregnancy" | "previousPregnancy" | "pregnancies"> {
  pregnancy?: ServerPregnancy | EmptyRecord | null
  previousPregnancy?: ServerPregnancy | null
  pregnancies?: ServerPregnancy[]
}

const withDatedPregnancies = ({
  pregnancy,
  previousPregnancy,
  pregnancies,
  ...user
}: ServerUser) => {
  const { locale } = user
  return {
    ...user,
    ...(pregnancy && { pregnancy: formatNullablePregnancy(pregnancy, locale) }),
    ...(previousPregnancy && { previousPregnancy: formatPregnancy(previousPregnancy, locale) }),
    ...(pregnancies && { pregnancies: pregnancies.map(each => formatPregnancy(each, locale)) }),
  } satisfies AppUser
}

const mergeKids = (stored: Kid[] = [], incoming: Kid[]) =>
  incoming.map(child => {
    const known = stored.find(({ id }) => id === child.id)
    return known ? deepMerge(known, child) : child
  })

/** Another user's record replaces the stored one; the same user's, perhaps partial, updates it. */
export const mergeUser = (stored: AppUser, incoming: ServerUser): AppUser => {
  const user = withDatedPregnancies(incoming)
  if (isOtherUser(stored, incoming)) return user
  const { kids, pregnancy, previousPregnancy, pregnancies, scenarios, therapyItems, ...rest } = user
  const replaced = { pregnancy, previousPregnancy, pregnancies, scenarios, therapyItems }
  return {
    ...deepMerge(stored, rest),
    ...Object.fromEntries(Object.entries(replaced).filter(([, value]) => value !== undefined)),
    ...(kids && { kids: mergeKids(stored.kids, kids) }),
  }
}

export const isOtherUser = (stored: AppUser, incoming: { id?: number }) =>
  incoming.id !== undefined && incoming.id !== stored.id

export const addOrUpdateKid = (user: AppUser, child: Pick<Kid, "id"> & Partial<Kid>): AppUser => {
  const kids = user.kids ?? []
  return {
    ...user,
    kids: kids.some(({ id }) => id === child.id)
      ? kids.map(known => (known.id === child.id ? deepMerge(known, child) : known))
      : [...kids, child as Kid],
  }
}

/** Ends the current pregnancy, which stays in the cycle history when it is to be kept there. */
export const removePregnancy = ({ pregnancy, ...user }: AppUser): AppUser => ({
  ...user,
  ...(isPregnancy(pregnancy) && pregnancy.keepInCycleData && { previousPregnancy: pregnancy }),
})

const updateEndedPregnancy = (pregnancies: Pregnancy[], ended: Pregnancy) => {
  const others = pregnancies.filter(({ id }) => id !== ended.id)
  // A loss is known from then on, also when it isn't to show in the cycle history.
  if (ended.interrupted) return [...others, ended]
  return ended.keepInCycleData
    ? pregnancies.map(each => (each.id === ended.id ? ended : each))
    : others
}

export const updatePregnancy = (
  user: AppUser,
  pregnancy: ServerPregnancy,
  locale?: string,
): AppUser => {
  const dated = formatPregnancy(pregnancy, locale)
  if (pregnancy.active) return { ...user, pregnancy: dated }
  const { pregnancies = pregnancy.interrupted ? [] : undefined, ...rest } = removePregnancy(user)
  if (!pregnancies) return rest
  return {
    ...rest,
    pregnancies: pregnancy.id ? updateEndedPregnancy(pregnancies, dated) : pregnancies,
  }
}

/** Brings the weeks and months of all pregnancies up to today. */
export const refreshPregnancies = (user: AppUser): AppUser => ({
  ...user,
  ...(isPregnancy(user.pregnancy) && { pregnancy: refreshPregnancy(user.pregnancy) }),
  ...(user.previousPregnancy && { previousPregnancy: refreshPregnancy(user.previousPregnancy) }),
  ...(user.pregnancies && { pregnancies: user.pregnancies.map(refreshPregnancy) }),
})
