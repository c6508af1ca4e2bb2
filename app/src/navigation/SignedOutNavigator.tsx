/*
 * Picks the first screen for a signed-out user, then mounts the stack on it. Without a lapsed
 * session the store decides at once: login if the device has signed in before, otherwise the
 * swiper. With one, the stored credentials are read first, and a waiting view is shown until they
 * settle the route.
 */
import { useEffect, useState } from "react"

import { getCredentials } from "@/api/session/credentials"
import { BuildEnv } from "@/platform/start/buildEnv"
import { type RootState, store } from "@/store/store"

import { ANONYMOUS_STACK } from "./routes"
import { ScreenStack } from "./ScreenStack"
import { ScreenWaiting } from "./ScreenSuspense"

/** Whether the user was signed out because the session couldn't be renewed. */
const isLapsed = ({ auth, user }: RootState) =>
  !!auth.token && auth.password && !!user.data.email && (!auth.env || auth.env === BuildEnv.ENV)

/** Whether this device has the account's password, so that a code is enough to sign in. */
const hasStoredPassword = async ({ user }: RootState) => {
  const { email, password } = await getCredentials()
  return !!password && email?.toLowerCase() === user.data.email?.toLowerCase()
}

const useInitialRoute = () => {
  // A snapshot from mounting: later store changes neither alter the choice nor run the effect
  // again.
  const [state] = useState(store.getState)
  const [route, setRoute] = useState<string | undefined>(() => {
    if (isLapsed(state)) return undefined
    return state.hasLoggedOnce.value ? ANONYMOUS_STACK.LOGIN : ANONYMOUS_STACK.SWIPER_SCREEN
  })
  useEffect(() => {
    if (!isLapsed(state)) return
    hasStoredPassword(state).then(isStored =>
      setRoute(isStored ? ANONYMOUS_STACK.VERIFICATION_CODE_SCREEN : ANONYMOUS_STACK.LOGIN),
    )
  }, [state])
  return route
}

export const AnonymousNavigator = () => {
  const initialRoute = useInitialRoute()
  // The stack takes its initial route only when mounting, so it must not be drawn before the route
  // is known.
  if (!initialRoute) return <ScreenWaiting />
  return <ScreenStack routes={Object.values(ANONYMOUS_STACK)} initialRoute={initialRoute} />
}
