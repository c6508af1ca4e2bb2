import { BuildEnv } from "@/platform/start/buildEnv"

/** Whether the address of a video may be shown: a secure page, or one of the local services. */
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
