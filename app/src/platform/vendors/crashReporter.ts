/*
 * Puts Sentry's client behind the `CrashReporter` interface. Without a DSN both `Sentry` and
 * `navigation` are undefined: `start` returns false, `wrapRoot` gives the component back, and the
 * other methods do nothing.
 */
import { appVersion, buildNumber } from "../device/deviceInfo"
import { BuildEnv } from "../start/buildEnv"
import type { CrashReporter } from "./crashReporter.types"
import { cleanBreadcrumb, cleanReport } from "./crashReportPrivacy"

const { ENV, SENTRY_DSN } = BuildEnv

// The client is large: a build that doesn't report never runs it.
const Sentry: typeof import("@sentry/react-native") | undefined = SENTRY_DSN
  ? require("@sentry/react-native")
  : undefined

/**
 * Made once, because `start` and `registerNavigation` must use the same instance.
 */
const navigation = Sentry?.reactNavigationIntegration()

const RELEASE =
  ENV === "STAGING"
    ? { release: `${ENV}-${appVersion}` }
    : { release: `qel@${appVersion}`, dist: buildNumber }

export const crashReporter: CrashReporter = {
  start: shouldDrop => {
    if (!Sentry || !navigation) return false
    Sentry.init({
      dsn: SENTRY_DSN,
      environment: ENV,
      ...RELEASE,
      attachStacktrace: true,
      enableAutoSessionTracking: true,
      appHangTimeoutInterval: 3,
      tracesSampleRate: 0.001,
      integrations: [navigation],
      // Null drops the event. `shouldDrop` sees it before the cleaning, so its rules match the
      // original texts.
      beforeSend: event => (shouldDrop(event) ? null : cleanReport(event)),
      beforeBreadcrumb: cleanBreadcrumb,
    })
    return true
  },
  captureException: (error, extra) => Sentry?.captureException(error, { extra }),
  captureMessage: (message, level, extra) => Sentry?.captureMessage(message, { level, extra }),
  setUser: id => Sentry?.setUser(id === null ? null : { id }),
  wrapRoot: root => Sentry?.wrap(root) ?? root,
  registerNavigation: container => navigation?.registerNavigationContainer(container),
}
