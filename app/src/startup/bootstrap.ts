import { toggleAnalyticsWithEnv } from "@/analytics/client"
import { contentServer, contentService } from "@/api/contentClients"
import { setBaseURL } from "@/api/mainClient"
import { BuildEnv } from "@/platform/buildEnv"
import { captureException } from "@/platform/crashReporting"
import { startPayments } from "@/platform/payments"
import { showFatalAlert } from "@/platform/systemAlert"
import { onUncaughtError } from "@/platform/uncaughtErrors"
import type { AdAttribution } from "@/store/analytics"
import { deprecatedT } from "@/translations/i18n"

/** Reports what nobody caught. After a fatal error nothing can be drawn, so the system tells it. */
export const bootstrapCrashAlert = () =>
  onUncaughtError((error, isFatal) => {
    captureException(error)
    if (!isFatal) return
    showFatalAlert({
      title: deprecatedT("CRASH_LOG.TITLE"),
      message: deprecatedT("CRASH_LOG.MESSAGE"),
      button: deprecatedT("CRASH_LOG.CLOSE"),
    })
  })

export const bootstrap = (onAttribution: (attribution: AdAttribution) => void) => {
  setBaseURL(BuildEnv.API_URL)
  contentServer.setURL(BuildEnv.STRAPI_URL)
  contentService.setURL(BuildEnv.PAYLOAD_URL)
  bootstrapCrashAlert()
  startPayments().catch(captureException)
  return toggleAnalyticsWithEnv(BuildEnv.ENV, onAttribution)
}
