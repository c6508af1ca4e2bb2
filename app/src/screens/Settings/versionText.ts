import { appVersion, buildNumber } from "@/platform/device/deviceInfo"
import { BuildEnv } from "@/platform/start/buildEnv"

/** The installed app, and the script that runs in it. */
export const versionText = `${appVersion}.${buildNumber}-${BuildEnv.DIST}`
