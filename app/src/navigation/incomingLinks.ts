import { hasAttribution, readAttribution } from "@/analytics/attribution"
import { debounce } from "@/platform/device/clock"
import { captureException } from "@/platform/vendors/crashReporting"
import { handleURLCallback } from "@/platform/vendors/payments"
import { analyticsCreators } from "@/store/slices/analytics"
import type { AppStore } from "@/store/store"
import { handleDynamicLinks } from "./linkRouter"

const routeLastLink = debounce((link: string, store: AppStore) => {
  handleDynamicLinks(link, store)
}, 500)

/** Reads the advertising campaign from a link. Fields that it lacks keep their value. */
const readCampaign = (link: string) => {
  try {
    return readAttribution(link)
  } catch {
    return {}
  }
}

const isPaymentReturn = (link: string) =>
  handleURLCallback(link).catch(error => {
    captureException(error)
    return false
  })

/** Follows a link that the system hands to the app. */
export const handleIncomingLink = async (link: string | null, store: AppStore) => {
  if (!link || (await isPaymentReturn(link))) return
  routeLastLink(link, store)
  const campaign = readCampaign(link)
  if (hasAttribution(campaign)) store.dispatch(analyticsCreators.setFbMetadatas(campaign))
}
