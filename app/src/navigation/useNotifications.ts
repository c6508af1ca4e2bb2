/*
 * Connects a signed-in user's device to push notifications. Effects ask for permission and create
 * the channel once onboarding is done, clear the shown notifications whenever the app becomes
 * active, and then also open the notification that launched it. A token comes either from the
 * listener or from a read on activation, which first compares its hash with those in the account;
 * both ways end in the same debounced upload, whose success adds the new hash to the cached
 * account.
 */
import { useCallback, useEffect } from "react"
import { Platform } from "react-native"

import { useUpdateCachedAccount, useUserDetail } from "@/api/account"
import { useMutationCall } from "@/api/http/authenticatedQuery"
import { httpPost } from "@/api/http/mainClient"
import { debounce, useDebouncedCallback } from "@/platform/device/clock"
import { getDeviceCalendar } from "@/platform/device/deviceInfo"
import {
  clearShownNotifications,
  createNotificationChannel,
  getLaunchNotification,
  getPushToken,
  onPushToken,
  requestPushPermission,
} from "@/platform/notifications/notifications"
import { captureException } from "@/platform/vendors/crashReporting"
import { useAppSelector } from "@/store/hooks"
import { APP_STATE } from "@/store/slices/appState"
import { store } from "@/store/store"
import { handleNotificationRedirection } from "./notificationRedirection"
import { defaultChannelId } from "./push"

const BURST = 1000

interface PushTokenRecord {
  token: string
  platform: string
  timezone: string
}

const setPushNotificationsToken = (data: PushTokenRecord) =>
  httpPost({ url: "/apifo/push_notifications", params: { data } })

/** The hash by which the server names the push tokens that it knows. */
export const hashCode = (text: string) => {
  let hash = 0
  // The `| 0` wraps each step to a signed 32-bit integer, so long tokens give negative hashes too.
  // For "ab": 0 * 31 + 97 = 97, then 97 * 31 + 98 = 3105.
  for (let at = 0; at < text.length; at++) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) | 0
  return hash
}

const useSendFCMToken = () => {
  const updateAccount = useUpdateCachedAccount()
  const { mutate } = useMutationCall({
    mutationKey: ["sendFCMToken"],
    mutationFn: setPushNotificationsToken,
    onSuccess: (_, { token }) => {
      // Without this, the cached list would lack the new hash, and the next activation could
      // upload the same token again.
      updateAccount(({ pushTokenHashes = [] }) => ({
        pushTokenHashes: [...pushTokenHashes, hashCode(token)],
      }))
    },
  })
  return useDebouncedCallback((token: string) => {
    const timezone = getDeviceCalendar().timeZone ?? ""
    // The browser counts as an Android phone.
    mutate({ token, platform: Platform.OS === "ios" ? "ios" : "android", timezone })
  }, BURST)
}

/**
 * Shared by the whole module, so effects that run again within a second lead to one look at the
 * launch notification.
 */
const openLaunchNotification = debounce(() => {
  getLaunchNotification().then(
    message => message && handleNotificationRedirection(message, store),
    captureException,
  )
}, BURST)

const prepareNotifications = async () => {
  await requestPushPermission()
  await createNotificationChannel({
    id: defaultChannelId,
    name: "Active app Channel",
    isImportant: true,
  })
}

/** Keeps notifications working for a signed-in user; the user is asked once `isOnboarded`. */
export const useNotifications = (isOnboarded: boolean) => {
  const isActive = useAppSelector(({ appState }) => appState.current === APP_STATE.ACTIVE)
  const { data: user } = useUserDetail()
  const sendToken = useSendFCMToken()

  useEffect(() => {
    if (isOnboarded) prepareNotifications().catch(captureException)
  }, [isOnboarded])

  useEffect(() => {
    if (isActive) clearShownNotifications().catch(captureException)
  }, [isActive])

  useEffect(() => {
    if (isActive && isOnboarded) openLaunchNotification()
  }, [isActive, isOnboarded])

  useEffect(() => onPushToken(sendToken), [sendToken])

  const uploadNewToken = useCallback(
    async (hashes: number[] = []) => {
      const token = await getPushToken()
      // An account without a list counts as an empty one, so its token is sent.
      if (token && !hashes.includes(hashCode(token))) sendToken(token)
    },
    [sendToken],
  )
  useEffect(() => {
    if (isActive && user) uploadNewToken(user.pushTokenHashes).catch(() => {})
  }, [isActive, user, uploadNewToken])
}
