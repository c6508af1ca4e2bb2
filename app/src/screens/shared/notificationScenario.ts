/*
 * Fetches a permission flow from the content server, under the id that the remote config holds.
 * The query stays off without an id, when the caller disables it, or when the system has no
 * question to ask.
 */
import { contentServer } from "@/api/content/contentClients"
import { useAuthenticatedQuery } from "@/api/http/authenticatedQuery"
import { path } from "@/api/http/paths"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { remoteConfig } from "@/store/slices/remoteConfig"

interface NotificationPitch extends Record<string, unknown> {
  screenName?: string
}

export interface NotificationPermissionFlow {
  screens?: NotificationPitch[]
}

/** Whether the system asks before an app may notify. Older Android versions don't. */
export const HAS_QUESTION = DEVICE_CONSTANTS.IS_IOS || DEVICE_CONSTANTS.IS_ANDROID_13_OR_UPPER

export const getNotificationPermissionScenario = (id: string) =>
  contentServer.httpGet<NotificationPermissionFlow>(path`/flows/${id}`)

/** The pages that explain notifications to a new user. */
export const useNotificationPermissionScenario = ({ enabled = true } = {}) => {
  // Also part of the query key, so another id gets a cache entry of its own.
  const id = remoteConfig().getValue("notificationPermissionScenario").asString()
  return useAuthenticatedQuery({
    queryKey: ["getNotificationPermissionScenario", id],
    queryFn: () => getNotificationPermissionScenario(id),
    // Picks the flow out of the response, so callers don't deal with the rest.
    select: ({ data }) => data,
    enabled: enabled && !!id && HAS_QUESTION,
  })
}
