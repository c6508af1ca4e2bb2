import { useEffect, useRef, useState } from "react"

import {
  type DeviceIds,
  useAddProfileDetails,
  userUpsertDevice,
  useUpdateCachedAccount,
  useUserDetail,
} from "@/api/account"
import { useMutationCall } from "@/api/http/authenticatedQuery"
import { useDebouncedCallback } from "@/platform/device/clock"
import { getAdjustId, getGoogleAdId } from "@/platform/vendors/attributionService"
import { captureException } from "@/platform/vendors/crashReporting"
import { useAppSelector } from "@/store/hooks"
import { CAMPAIGN_FIELDS } from "@/store/slices/analytics"

import { addSegmentClientIdListener } from "./client"

const pickCampaign = (source: Partial<Record<(typeof CAMPAIGN_FIELDS)[number], string>>) =>
  JSON.stringify(Object.fromEntries(CAMPAIGN_FIELDS.map(field => [field, source[field]])))

const BURST = 1000
const NOT_TOLD = { failureMessage: false } as const

const useDeviceIds = () => {
  const [ids, setIds] = useState<DeviceIds>({})
  useEffect(() => {
    const learn = (news: DeviceIds) => setIds(known => ({ ...known, ...news }))
    getGoogleAdId().then(adid => adid && learn({ adid }), captureException)
    getAdjustId().then(adjustId => adjustId && learn({ adjustId }), captureException)
    return addSegmentClientIdListener(({ device }) =>
      learn({
        ...(device?.id && { deviceId: device.id }),
        ...(device?.type && { type: device.type }),
      }),
    )
  }, [])
  return ids
}

/** Tells the account how the analytics and advertising services know this phone. */
const useDeviceSync = () => {
  const { data: account } = useUserDetail()
  const { deviceId, type, adid, adjustId } = useDeviceIds()
  const updateAccount = useUpdateCachedAccount()
  const sent = useRef(new Set<string>())
  const { mutate, isPending } = useMutationCall({
    mutationKey: ["upsertDevice"],
    mutationFn: userUpsertDevice,
    meta: NOT_TOLD,
    onSuccess: ({ data: device }) => updateAccount(() => ({ device })),
  })
  // The server may keep what the phone no longer has: the same ids are never sent twice.
  const upsertDevice = useDebouncedCallback((ids: DeviceIds) => {
    const key = JSON.stringify(ids)
    if (sent.current.has(key)) return
    sent.current.add(key)
    mutate(ids)
  }, BURST)

  const isDue = !!account && !isPending && !!(deviceId || type)
  const known = account?.device
  const isNew = [
    [known?.id, deviceId],
    [known?.adid, adid],
    [known?.adjustId, adjustId],
  ].some(([stored, held]) => (stored ?? "") !== (held ?? ""))
  useEffect(() => {
    if (isDue && isNew) upsertDevice({ deviceId, type, adid, adjustId })
    // The ids may have changed back to the ones already sent.
    else upsertDevice.cancel()
  }, [isDue, isNew, deviceId, type, adid, adjustId, upsertDevice])
}

/** Tells the account which campaign brought the user. */
const useCampaignSync = () => {
  const { data: account } = useUserDetail()
  const { mutate: addDetails } = useAddProfileDetails({ meta: NOT_TOLD })
  const traits = useAppSelector(({ analytics }) => analytics.identificationData)
  const profile = account?.profile
  const isNew =
    !!profile && CAMPAIGN_FIELDS.some(field => traits[field] && traits[field] !== profile[field])
  // As a text, so that the effect only runs again when a value has changed.
  const campaign = pickCampaign(traits)
  const known = pickCampaign(profile ?? {})

  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed answer is a reason to send again
  useEffect(() => {
    if (isNew) addDetails(JSON.parse(campaign))
  }, [isNew, campaign, known, addDetails])
}

/** Keeps the signed-in account informed of its phone and its campaign. */
export const useAccountSync = () => {
  useDeviceSync()
  useCampaignSync()
}
