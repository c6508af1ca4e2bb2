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

const start = async () => {
  const { default: messenger, Visibility } = await import("@intercom/intercom-react-native")
  await messenger.initialize(BuildEnv.INTERCOM_KEY, BuildEnv.INTERCOM_APP_ID)
  return { messenger, Visibility }
}

let starting: ReturnType<typeof start> | undefined

/** Loaded when the user first looks for help; a start that failed is tried again. */
const getMessenger = () => {
  starting ??= start().catch(error => {
    starting = undefined
    throw error
  })
  return starting
}

/** Answers whether the messenger knows the user now. */
export const signInToSupport = async (identity: SupportIdentity) => {
  const { messenger } = await getMessenger()
  return messenger.loginUserWithUserAttributes(identity)
}

export const updateSupportUser = async (user: SupportUser) => {
  const { messenger } = await getMessenger()
  await messenger.updateUser(user)
}

/** Proves the identity. */
export const setSupportHash = async (hash: string) => {
  const { messenger } = await getMessenger()
  await messenger.setUserHash(hash)
}

export const showSupportLauncher = async () => {
  const { messenger, Visibility } = await getMessenger()
  await messenger.setLauncherVisibility(Visibility.VISIBLE)
}

/** Takes the launcher away and the user's identity with it. */
export const signOutOfSupport = async () => {
  if (!starting) return
  const { messenger, Visibility } = await starting
  await messenger.setLauncherVisibility(Visibility.GONE)
  await messenger.logout()
}
