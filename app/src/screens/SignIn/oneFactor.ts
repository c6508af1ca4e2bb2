import type { OneFACredentials } from "@/api/session/auth"
import { getCredentials } from "@/api/session/credentials"

/** The proof of the first factor; undefined if this device doesn't have it any more. */
export const getOneFACredentials = async (
  email: string,
  password: string,
  providerToken: string,
  provider?: string,
  fallbackEmail?: string,
): Promise<OneFACredentials | undefined> => {
  const stored = await getCredentials()
  if (provider && providerToken) return { provider, providerToken }
  const login = { email: email || fallbackEmail, password: password || stored.password }
  return login.email && login.password
    ? { email: login.email, password: login.password }
    : undefined
}
