import { BuildEnv } from "@/platform/buildEnv"
import { appVersion, buildNumber } from "@/platform/deviceInfo"

/** The installed app, and the script that runs in it. */
export const versionText = `${appVersion}.${buildNumber}-${BuildEnv.DIST}`
