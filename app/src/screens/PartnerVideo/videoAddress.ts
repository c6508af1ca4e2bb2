import { BuildEnv } from "@/platform/start/buildEnv"

/** What a video's record names is shown only if it is a secure page, or one of the local services. */
export const isSafeVideoAddress = (address = "") => {
  try {
    const { protocol, origin } = new URL(address)
    if (protocol === "https:") return true
    const isLocal = origin === new URL(BuildEnv.PAYLOAD_URL).origin
    return protocol === "http:" && isLocal && BuildEnv.ENV !== "PROD"
  } catch {
    return false
  }
}
