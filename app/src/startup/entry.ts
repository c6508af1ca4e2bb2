import { installDateText } from "@/domain/dates"
import { onBackgroundMessage } from "@/platform/notifications/notifications"
import { keepLaunchScreen } from "@/platform/start/launchScreen"
import { captureException } from "@/platform/vendors/crashReporting"
import { initializeCIO, sendReceivedNotificationCIO } from "@/platform/vendors/messagingPlatform"

// The system may start the script for this task alone: nothing renders then.
import "./bundleUpdateTask"

keepLaunchScreen().catch(captureException)
installDateText()

onBackgroundMessage(async ({ data }) => {
  if (data && (await initializeCIO())) await sendReceivedNotificationCIO(data)
}).catch(captureException)

export { SplashRoot } from "./SplashRoot"
