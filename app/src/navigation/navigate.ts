import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
  StackActions,
} from "@react-navigation/native"
import { Keyboard } from "react-native"

import type { CallParams, Navigator, RootRoute, Route } from "./routeParams"
import { CHAT_STACK, NAVIGATOR_NAMES, THERAPY_STACK } from "./routes"

/** Takes a route with its parameters, or a navigator with one of its screens. */
type Open = <Name extends Navigator | RootRoute, Screen extends Route>(
  name: Name,
  params?: CallParams<Name, Screen>,
) => void

type RouteCall = [name: string, params?: object]
type ActionMaker = (...call: RouteCall) => NavigationAction

export const navigationRef = createNavigationContainerRef<ParamListBase>()

/** Calls made before the container is ready, in their order. */
const storedNavigations: (() => void)[] = []

const whenReady =
  <Call extends unknown[]>(run: (...call: Call) => void) =>
  (...call: Call) => {
    const retry = () => (navigationRef.isReady() ? run(...call) : storedNavigations.push(retry))
    retry()
  }

/** Runs the calls that were made before the container was ready. */
export const getStoredNavigation = () => {
  for (let call = storedNavigations.shift(); call; call = storedNavigations.shift()) call()
}

const getNested = (params?: object) => {
  const { screen, params: nested } = { screen: undefined, params: undefined, ...params }
  return typeof screen === "string" && screen ? { screen, params: nested } : undefined
}

/**
 * Opens a screen inside the navigator that is in front, if it belongs there, instead of a second
 * one.
 */
export const actOnSameNavigator = (makeAction: ActionMaker, ...[name, params]: RouteCall) => {
  const container = navigationRef.current
  if (!container) return
  const state = container.getRootState()
  const nested = getNested(params)
  const isInFront = state?.routes[state.index]?.name === name
  container.dispatch(
    nested && isInFront && name !== NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR
      ? makeAction(nested.screen, nested.params)
      : makeAction(name, params),
  )
}

/** Goes back to a route that is open already, in the named navigator as well as in the nested one. */
const makeNavigate: ActionMaker = (name, params) => {
  const nested = getNested(params)
  // A tab called without parameters keeps the ones it has.
  const merge = name === NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR && !nested?.params
  const options = { pop: true, merge }
  return CommonActions.navigate(name, nested ? { ...params, ...options } : params, { pop: true })
}

export const navigateWithKeyboard: Open = whenReady((...call: RouteCall) =>
  actOnSameNavigator(makeNavigate, ...call),
)

export const navigate: Open = whenReady((...call: RouteCall) => {
  Keyboard.dismiss()
  actOnSameNavigator(makeNavigate, ...call)
})

export const pushNoDismiss: Open = whenReady((...call: RouteCall) =>
  actOnSameNavigator(StackActions.push, ...call),
)

export const push: Open = whenReady((...call: RouteCall) => {
  Keyboard.dismiss()
  // There must be only one set of tabs.
  const makeAction =
    call[0] === NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR ? makeNavigate : StackActions.push
  actOnSameNavigator(makeAction, ...call)
})

export const replace: Open = whenReady((...call: RouteCall) => {
  Keyboard.dismiss()
  actOnSameNavigator(StackActions.replace, ...call)
})

/** Opens a screen and forgets all that were open before. */
export const resetTo: Open = whenReady((...[name, params]: RouteCall) => {
  Keyboard.dismiss()
  navigationRef.current?.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }))
})

export const goBack = whenReady(() => {
  Keyboard.dismiss()
  navigationRef.current?.goBack()
})

/** Returns to a screen that is open further down. */
export const popTo: Open = (...call: RouteCall) => {
  Keyboard.dismiss()
  actOnSameNavigator(StackActions.popTo, ...call)
}

export const pop = (count = 1) => {
  Keyboard.dismiss()
  navigationRef.current?.dispatch(StackActions.pop(count))
}

export const canGoBack = () => navigationRef.current?.canGoBack()

/** The parameter that names the conversation on each screen that shows one. */
const CONVERSATIONS: Record<string, "discussionId" | "threadId"> = {
  [CHAT_STACK.ROOM_CHAT_SCREEN]: "discussionId",
  [THERAPY_STACK.COMMUNITY_CHAT_SCREEN]: "threadId",
}

/** Whether the user is reading the conversation that a notification's data name. */
export const isInChatRoute = (data: { discussionId?: unknown; threadId?: unknown }) => {
  const route = navigationRef.current?.getCurrentRoute()
  const name = route && CONVERSATIONS[route.name]
  if (!name) return false
  const shown = { discussionId: undefined, threadId: undefined, ...route.params }[name]
  return String(shown) === String(data[name])
}
