import { registerRootComponent } from "expo"

import { installDateText } from "@/domain/dates"
import { keepLaunchScreen } from "@/platform/launchScreen"
import { initializeCIO, sendReceivedNotificationCIO } from "@/platform/messagingPlatform"
import { onBackgroundMessage } from "@/platform/notifications"

import { HeadlessRoot } from "./HeadlessRoot"

void keepLaunchScreen()
installDateText()

onBackgroundMessage(async ({ data }) => {
  if (data && (await initializeCIO())) await sendReceivedNotificationCIO(data)
})

registerRootComponent(HeadlessRoot)
