/*
 * Prepares the services that the app talks to: server addresses first, then crash handling,
 * payments and analytics. The returned promise belongs to analytics alone, so a caller can wait
 * for it without waiting for payments. For a fatal error, the crash handler loads the texts before
 * it shows the system alert.
 */
import { toggleAnalyticsWithEnv } from "@/analytics/client"
import { contentServer, contentService } from "@/api/content/contentClients"
import { setBaseURL } from "@/api/http/mainClient"
import { showFatalAlert } from "@/platform/device/systemAlert"
import { BuildEnv } from "@/platform/start/buildEnv"
import { onUncaughtError } from "@/platform/start/uncaughtErrors"
import { captureException } from "@/platform/vendors/crashReporting"
import { startPayments } from "@/platform/vendors/payments"
import type { AdAttribution } from "@/store/slices/analytics"
import { deprecatedT } from "@/translations/i18n"

import { startTexts } from "./startTexts"

/**
 * A failed load is reported and the alert still follows, with whatever deprecatedT returns then.
 */
const tellFatalError = async () => {
  // The start may have failed before the texts were loaded.
  await startTexts().catch(captureException)
  showFatalAlert({
    title: deprecatedT("CRASH_LOG.TITLE"),
    message: deprecatedT("CRASH_LOG.MESSAGE"),
    button: deprecatedT("CRASH_LOG.CLOSE"),
  })
}

/**
 * Reports uncaught errors. After a fatal one nothing renders any more, so the system shows the
 * alert.
 */
export const bootstrapCrashAlert = () =>
  onUncaughtError((error, isFatal) => {
    captureException(error)
    if (isFatal) void tellFatalError()
  })

export const bootstrap = (onAttribution: (attribution: AdAttribution) => void) => {
  setBaseURL(BuildEnv.API_URL)
  contentServer.setURL(BuildEnv.STRAPI_URL)
  contentService.setURL(BuildEnv.PAYLOAD_URL)
  bootstrapCrashAlert()
  // Not awaited: a failure here is reported and holds nothing else back.
  startPayments().catch(captureException)
  return toggleAnalyticsWithEnv(BuildEnv.ENV, onAttribution)
}
