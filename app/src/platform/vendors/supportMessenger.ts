import { BuildEnv } from "../start/buildEnv"

export interface SupportIdentity {
  email: string
  userId: string
}

export interface SupportUser extends SupportIdentity {
  name?: string
  phone?: string
  customAttributes: Record<string, string>
}

const isConfigured = !!BuildEnv.INTERCOM_KEY && !!BuildEnv.INTERCOM_APP_ID

const start = async () => {
  const { default: messenger, Visibility } = await import("@intercom/intercom-react-native")
  await messenger.initialize(BuildEnv.INTERCOM_KEY, BuildEnv.INTERCOM_APP_ID)
  return { messenger, Visibility }
}

let starting: ReturnType<typeof start> | undefined

/**
 * Loads the messenger when the user first looks for help; tries again after a failure. Undefined in
 * a build without its keys.
 */
const getMessenger = async () => {
  if (!isConfigured) return undefined
  starting ??= start().catch(error => {
    starting = undefined
    throw error
  })
  return starting
}

/** Returns whether the user is signed in to the messenger now. */
export const signInToSupport = async (identity: SupportIdentity) => {
  const support = await getMessenger()
  return support ? support.messenger.loginUserWithUserAttributes(identity) : false
}

export const updateSupportUser = async (user: SupportUser) => {
  const support = await getMessenger()
  await support?.messenger.updateUser(user)
}

/** Proves the identity. */
export const setSupportHash = async (hash: string) => {
  const support = await getMessenger()
  await support?.messenger.setUserHash(hash)
}

export const showSupportLauncher = async () => {
  const support = await getMessenger()
  await support?.messenger.setLauncherVisibility(support.Visibility.VISIBLE)
}

/** Removes the launcher and signs the user out. */
export const signOutOfSupport = async () => {
  if (!starting) return
  const { messenger, Visibility } = await starting
  await messenger.setLauncherVisibility(Visibility.GONE)
  await messenger.logout()
}
