import { appVersion, buildNumber } from "@/platform/device/deviceInfo"
import { BuildEnv } from "@/platform/start/buildEnv"

/** The versions of the installed app and of its script. */
export const versionText = `${appVersion}.${buildNumber}-${BuildEnv.DIST}`
