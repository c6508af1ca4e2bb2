import { captureException } from "@/platform/crashReporting"
import { handleURLCallback } from "@/platform/payments"
import { AD_ATTRIBUTION_FIELDS, analyticsCreators } from "@/store/analytics"
import type { AppStore } from "@/store/store"

import { debounce } from "./debounce"
import { handleDynamicLinks } from "./linkRouter"

const routeLastLink = debounce((link: string, store: AppStore) => {
  handleDynamicLinks(link, store)
}, 500)

/** What the advertisement that carried the link says of itself; an absent field stays as it was. */
const readCampaign = (link: string) => {
  try {
    const { searchParams } = new URL(link)
    return Object.fromEntries(
      AD_ATTRIBUTION_FIELDS.map(field => [field, searchParams.get(field) ?? undefined]),
    )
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
  if (Object.values(campaign).some(Boolean))
    store.dispatch(analyticsCreators.setFbMetadatas(campaign))
}
