import { BuildEnv } from "@/platform/start/buildEnv"

const originOf = (address: string): string | undefined => {
  try {
    return new URL(address).origin
  } catch {
    return undefined
  }
}

const isOwnMediaOrigin = (origin: string) =>
  BuildEnv.MEDIA_ORIGINS.some(
    entry =>
      originOf(entry) === origin && (BuildEnv.ENV !== "PROD" || entry.startsWith("https://")),
  )

/** The user's token goes to the app's own media servers and to nobody else. */
export const getImageAuthorization = (
  address: string,
  token?: string | null,
): { Authorization: string } | undefined => {
  if (!token) return undefined
  const origin = originOf(address)
  // Addresses without a server, such as those of local files, all have the origin "null".
  if (!origin || origin === "null" || !isOwnMediaOrigin(origin)) return undefined
  return { Authorization: `Bearer ${token}` }
}
