/*
 * Compares the installed version with the minimum from the remote config and, while it is lower,
 * shows a modal whose button opens the store listing.
 */
import { useEffect, useMemo } from "react"
import { useTranslation } from "react-i18next"

import { logScreenView } from "@/analytics/enrichment"
import { AlertModal } from "@/design/overlays/AlertModal"
import { shouldUpdate, validVersion } from "@/domain/version"
import { appVersion } from "@/platform/device/deviceInfo"
import { openStoreListing } from "@/platform/device/storeListing"
import { captureException } from "@/platform/vendors/crashReporting"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { MODALS_NAME } from "../routes"

/**
 * A version that can't be read on either side, such as 1.x, gives false, so it blocks nobody.
 * Installed 1.5.28 with a minimum of 1.5.29 gives true; equal versions give false.
 */
const isOutdated = (minimumVersion: string) => {
  const installed = validVersion(appVersion)
  const minimum = validVersion(minimumVersion)
  return !!installed && !!minimum && shouldUpdate(installed, minimum)
}

/** Blocks a version of the app that the service no longer supports. It can't be closed. */
export const VersionAlert = () => {
  const { t } = useTranslation("translation", { keyPrefix: "API_ERROR.VERSION" })
  const minimumVersion = remoteConfig().getValue("minimumRequiredVersion").asString()
  const isNeeded = useMemo(() => isOutdated(minimumVersion), [minimumVersion])

  // The modal is shown by a flag and not by navigating, so the navigator's screen log doesn't
  // notice it. It is logged here when it becomes needed.
  useEffect(() => {
    const name = MODALS_NAME.VERSION_ALERT_MODAL
    if (isNeeded) logScreenView({ screenName: name, screenClass: name })
  }, [isNeeded])

  return (
    <AlertModal
      isVisible={isNeeded}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      primaryAction={{
        label: t("BUTTON"),
        // Opening the listing doesn't hide the alert. A failure is reported, and the button stays
        // there for another try.
        onPress: () => openStoreListing().catch(captureException),
      }}
    />
  )
}
