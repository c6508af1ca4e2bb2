/*
 * Turns stored accounts and children into the shape that the app reads. `describeAccount` gathers
 * what other parts know of the account, such as its family, invitations, followed therapies and
 * push tokens, and only reads. It describes each child with `describeChild`, which the routes for
 * children use for their answers as well, so a child looks the same in both.
 */
import type { FastifyRequest } from "fastify"
import type { Services } from "../app.ts"
import { describeCoparent, describeInvitation, receivedInvitation } from "../family/invitations.ts"
import type { Account, Child } from "../people.ts"
import { listFollowed } from "../therapies/followed.ts"
import type { Media } from "../uploads/media.ts"

/** The hash by which the app recognizes its own push token. */
const hashPushToken = (token: string) => {
  // For "ab" this gives 97, then 97 * 31 + 98 = 3105. `Math.imul` and `| 0` keep the result a
  // signed 32-bit integer, so long tokens wrap around and may give a negative number.
  let hash = 0
  for (let unit = 0; unit < token.length; unit++)
    hash = (Math.imul(hash, 31) + token.charCodeAt(unit)) | 0
  return hash
}

export const describeChild = (media: Media, request: FastifyRequest, child: Child) => {
  const { id, firstName, sex, birthDay, mediaId } = child
  return {
    id,
    firstName,
    sex,
    birthDay,
    ...(mediaId && { image: media.addressOf(request, mediaId) }),
  }
}

/**
 * The account as the app reads it. Missing values are sent as `{}`, `null` or `[]`, because the app
 * keeps its old value when a field is absent; only `previousPregnancy` can be left out.
 */
export const describeAccount = (
  { database, people, media, pushes }: Pick<Services, "database" | "people" | "media" | "pushes">,
  request: FastifyRequest,
  account: Account,
) => {
  const { id, email, phone, firstName, locale, familyId, createdAt, twoFAActivated } = account
  const { scenarios, storeCountryIso2, device, anonymousResearchConsent, mediaId } = account
  // Days written as year, month, day sort as text in the order of time. The latest due day comes
  // first, so `previousPregnancy` is the latest of the ended ones that were kept for the cycles.
  const pregnancies = people
    .pregnanciesOf(familyId)
    .sort((one, other) => other.expectedEnd.localeCompare(one.expectedEnd))
  const previousPregnancy = pregnancies.find(
    pregnancy => !pregnancy.active && pregnancy.keepInCycleData,
  )
  // Null for somebody without a co-parent, and `sharedFamily` is then null, too.
  const coparent = describeCoparent(people, account) ?? null

  return {
    id,
    email,
    phone,
    firstName,
    locale,
    familyId,
    createdAt,
    twoFAActivated,
    scenarios,
    storeCountryIso2,
    device,
    ...(mediaId && { image: media.addressOf(request, mediaId) }),
    ...(anonymousResearchConsent !== undefined && { anonymousResearchConsent }),
    authProviders: account.identities.map(({ provider }) => provider),
    kids: people
      .childrenOf(familyId)
      .sort((one, other) => other.birthDay.localeCompare(one.birthDay))
      .map(child => describeChild(media, request, child)),
    pregnancy: pregnancies.find(pregnancy => pregnancy.active) ?? {},
    ...(previousPregnancy && { previousPregnancy }),
    pregnancies,
    therapyItems: listFollowed({ database, people }, account).map(({ id, therapySlug }) => ({
      id,
      therapySlug,
    })),
    consultationsNumber: account.consultationsNumber ?? 0,
    companyPlanAlias: account.companyPlanAlias ?? null,
    profile: { aiChatTester: false, ...account.profile },
    coparent,
    sharedFamily: coparent && { id: familyId },
    pendingInvite: describeInvitation(people, receivedInvitation(people, account)) ?? null,
    pushTokenHashes: pushes.tokensOf(account).map(hashPushToken),
    isAppTester: false,
  }
}
