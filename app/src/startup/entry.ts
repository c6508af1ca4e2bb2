import { installDateText } from "@/domain/dates"
import { captureException } from "@/platform/crashReporting"
import { keepLaunchScreen } from "@/platform/launchScreen"
import { initializeCIO, sendReceivedNotificationCIO } from "@/platform/messagingPlatform"
import { onBackgroundMessage } from "@/platform/notifications"

// The system may start the script for this task alone: nothing is drawn then.
import "./bundleUpdateTask"

keepLaunchScreen().catch(captureException)
installDateText()

onBackgroundMessage(async ({ data }) => {
  if (data && (await initializeCIO())) await sendReceivedNotificationCIO(data)
}).catch(captureException)

export { HeadlessRoot } from "./HeadlessRoot"
