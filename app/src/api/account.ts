import { type MutationMeta, useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef } from "react"

import { UNKNOWN_COUNTRY } from "@/domain/locale"
import type { AppUser, UserProfile } from "@/domain/user"
import type { ServerUser } from "@/domain/userRecord"
import { setSentryUser } from "@/platform/vendors/crashReporting"
import { useAppDispatch, useAppStore } from "@/store/hooks"
import { AuthCreators } from "@/store/slices/auth"
import { localizationCreators } from "@/store/slices/localization"
import { userCreators } from "@/store/slices/user"
import { forgetFormerFamily, refreshFamily } from "./family"
import { USER_QUERY_KEYS, useAuthenticatedQuery, useMutationCall } from "./http/authenticatedQuery"
import type { ApiResponse } from "./http/http"
import { httpGet, httpPatch, httpPost, httpPut } from "./http/mainClient"
import { useTokens } from "./session/tokens"

export const PROFILE_QUERY_KEYS = {
  ALL: ["profiles"],
  ADD: () => [...PROFILE_QUERY_KEYS.ALL, "add"],
}

export interface AccountRecord extends ServerUser {
  createdAt?: string
  storeCountryIso2?: string
  authProviders?: string[]
  pushTokenHashes?: number[]
}

/** The phone as the analytics and advertising services know it. */
export interface DeviceIds {
  deviceId?: string
  type?: string
  adid?: string
  adjustId?: string
}

export type ProfileDetails = Omit<UserProfile, "aiChatTester"> & Record<string, unknown>

const userDetail = () => httpGet<AccountRecord>({ url: "/apifo/patients" })

const userUpdate = (data: Partial<AccountRecord>) =>
  httpPut({ url: "/apifo/patients", params: { data } })

const userIntercom = () => httpGet<{ intercomHash: string }>({ url: "/apifo/patients/intercom" })

const userUpdateAvatar = (data: { mediaId: string }) =>
  httpPatch<{ image: string }>({ url: "/apifo/patients/avatar", params: { data } })

/** Where a new picture of the user is sent to. */
export const userRequestAvatarSignedUrl = (data: { filename: string; ContentType: string }) =>
  httpPost<{ url: string; mediaId: string; readUrl: string }>({
    url: "/apifo/patients/s3-uploader",
    params: { data },
  })

export const userUpsertDevice = (data: DeviceIds) =>
  httpPost<AppUser["device"]>({ url: "/apifo/patients/device", params: { data } })

const addProfileDetails = (data: ProfileDetails) =>
  httpPut({ url: "/apifo/profiles", params: { data } })

/** `meta` says how a failure is reported, where the general text isn't right. */
export const useUserUpdate = (meta?: MutationMeta) =>
  useMutationCall({ mutationKey: ["updateAppUser"], mutationFn: userUpdate, meta })

export const useAvatarUpdate = (meta?: MutationMeta) =>
  useMutationCall({ mutationKey: ["updateUserAvatar"], mutationFn: userUpdateAvatar, meta })

/** `retry` says whether a failed try is repeated. */
export const useAddProfileDetails = (
  options: { meta?: MutationMeta; retry?: (failures: number, error: unknown) => boolean } = {},
) =>
  useMutationCall({
    ...options,
    mutationKey: PROFILE_QUERY_KEYS.ADD(),
    mutationFn: addProfileDetails,
  })

/** Proves to the support messenger who is writing. */
export const useUserIntercom = () =>
  useQuery({
    queryKey: USER_QUERY_KEYS.intercom,
    queryFn: userIntercom,
    select: ({ data }) => data,
  })

const formatAccount = ({ data: { kids, createdAt, ...record } }: ApiResponse<AccountRecord>) => ({
  ...record,
  ...(kids && { kids: [...kids].sort((one, other) => other.birthDay.localeCompare(one.birthDay)) }),
  ...(createdAt && { createdAt: new Date(createdAt) }),
})

type Account = ReturnType<typeof formatAccount>

/** Brings the store and the settings that follow the account up to date with its record. */
const useRecordSync = (account: Account | undefined, readAt: number) => {
  const store = useAppStore()
  const lastReadAt = useRef(0)
  const { mutate: correct } = useUserUpdate({ failureMessage: false })

  useEffect(() => {
    if (!account) return
    const { dispatch } = store
    const { localization } = store.getState()
    const { authProviders, createdAt, scenarios, storeCountryIso2, ...user } = account

    dispatch(localizationCreators.setCanUpdateStoreCountry(false))
    const deviceCountry = localization.storeCountryIso2
    if (
      deviceCountry &&
      ![deviceCountry, storeCountryIso2].includes(UNKNOWN_COUNTRY) &&
      deviceCountry !== storeCountryIso2
    )
      correct({ storeCountryIso2: deviceCountry })
    dispatch(
      userCreators.userSuccess({
        // A full record that lacks these fields has none: without the defaults the store would keep
        // the old ones.
        pendingInvite: null,
        sharedFamily: null,
        coparent: null,
        ...user,
        ...(createdAt && { createdAt: createdAt.toISOString() }),
        // A change made in the cache alone doesn't count as an answer of the server.
        detail: readAt !== lastReadAt.current,
      }),
    )
    lastReadAt.current = readAt
    if (user.locale && user.locale !== localization.locale)
      dispatch(localizationCreators.setLocale(user.locale))
    dispatch(AuthCreators.setAuthProviders(authProviders))
    for (const scenario of scenarios ?? []) dispatch(AuthCreators.addScenario(scenario))
    if (user.id) setSentryUser(user.id)
  }, [account, readAt, store, correct])
}

/** Renews the token and the family's data when the co-parent has changed the family. */
const useFamilyChanges = (account?: Account) => {
  const client = useQueryClient()
  const { data: tokens, isLoading } = useTokens()
  const familyId = account?.familyId
  const tokenFamilyId = tokens?.accessData?.familyId
  useEffect(() => {
    if (!familyId || !tokenFamilyId || familyId === tokenFamilyId || isLoading) return
    void refreshFamily(client)
  }, [familyId, tokenFamilyId, isLoading, client])

  const coparent = account && (account.coparent?.email ?? "")
  const former = useRef(coparent)
  useEffect(() => {
    if (coparent === undefined) return
    if (former.current !== undefined && former.current !== coparent) void forgetFormerFamily(client)
    former.current = coparent
  }, [coparent, client])
}

/**
 * Returns the signed-in user's record. With `enabled`, which only the signed-in navigator sets, it
 * is fetched and copied to the store; without, only the cache is read.
 */
export const useUserDetail = (enabled = false) => {
  const dispatch = useAppDispatch()
  const query = useAuthenticatedQuery({
    queryKey: USER_QUERY_KEYS.detail,
    queryFn: userDetail,
    select: formatAccount,
    enabled,
    staleTime: 0,
    gcTime: 0,
    // The co-parent may have entered a birth or a loss while the app was in the background.
    refetchOnWindowFocus: ({ state }) => !!state.data?.data.coparent,
    // Equal answers count, too: the store may have changed since the last one.
    structuralSharing: false,
  })
  const { data, dataUpdatedAt, isLoading } = query
  useRecordSync(enabled ? data : undefined, dataUpdatedAt)
  useFamilyChanges(enabled ? data : undefined)
  useEffect(() => {
    if (enabled) dispatch(userCreators.setLoading(isLoading))
  }, [enabled, isLoading, dispatch])
  return query
}

/**
 * Returns a function that changes the cached record, for writes whose answer holds the new value.
 */
export const useUpdateCachedAccount = () => {
  const client = useQueryClient()
  return (getChanges: (account: AccountRecord) => Partial<AccountRecord>) =>
    client.setQueryData<ApiResponse<AccountRecord>>(
      USER_QUERY_KEYS.detail,
      entry => entry && { ...entry, data: { ...entry.data, ...getChanges(entry.data) } },
      { updatedAt: client.getQueryState(USER_QUERY_KEYS.detail)?.dataUpdatedAt },
    )
}
