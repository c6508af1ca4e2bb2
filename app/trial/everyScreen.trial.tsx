import { format } from "node:util"

import AsyncStorage from "@react-native-async-storage/async-storage"
import { CommonActions } from "@react-navigation/native"
// This one doesn't take the app away after each test.
import { render } from "@testing-library/react-native/pure"

import { getQueryClient } from "@/api/http/queryClient"
import { forwardTo, serve } from "@/api/testing/services"
import { RetryButton } from "@/design/RetryButton"
import { navigationRef } from "@/navigation/navigate"
import * as routes from "@/navigation/routes"
import { AfterDelay } from "@/navigation/ScreenSuspense"
import { crashReporter } from "@/platform/vendors/crashReporter"
import { store } from "@/store/store"
import "@/startup/registerScreens"

import { findRefused, getFrontScreen, hasLoader, isEmpty } from "./drawn"
import { LEFT_OUT, ROUTE_PARAMS, STORE_ACTIONS } from "./routeParams"

const { COMMON_SCREEN_STACK, NAVIGATOR_NAMES } = routes

const STACKS = {
  [NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR]: routes.TAB_NAMES,
  [NAVIGATOR_NAMES.HOME_NAVIGATOR]: routes.HOME_STACK,
  [NAVIGATOR_NAMES.CHAT_NAVIGATOR]: routes.CHAT_STACK,
  [NAVIGATOR_NAMES.CONSULTATION_NAVIGATOR]: routes.CONSULTATION_STACK,
  [NAVIGATOR_NAMES.JOURNALING_NAVIGATOR]: routes.JOURNALING_STACK,
  [NAVIGATOR_NAMES.THERAPY_NAVIGATOR]: routes.THERAPY_STACK,
  [NAVIGATOR_NAMES.SETTINGS_NAVIGATOR]: routes.SETTINGS_STACK,
  [NAVIGATOR_NAMES.ONBOARDING_NAVIGATOR]: routes.ONBOARDING_STACK,
}

/** All registered screens. New ones are added automatically. */
const SCREENS = [
  ...Object.entries(STACKS).flatMap(([navigator, stack]) =>
    Object.values(stack).map(route => ({ route, navigator })),
  ),
  ...Object.values(COMMON_SCREEN_STACK).map(route => ({ route, navigator: undefined })),
].filter(({ route }) => !LEFT_OUT.includes(route))

/** A screen to go back to. */
const BEHIND = { key: "behind", name: COMMON_SCREEN_STACK.PROFILE_SCREEN }
/** In ms, the longest wait for a request: a busy machine is slow. */
const LONGEST_ANSWER = 60_000
const TICK = 8
/** A loader that turns for so many ticks without any request never ends. */
const MOST_IDLE_TICKS = 150

const IGNORED = [
  // The baby's scene stores its files on the phone's disk, which is missing here.
  /^Error loading models/,
  // A warning about a slow machine.
  /^\w+StateInvariantMiddleware took/,
]

let app: ReturnType<typeof render>
let failures: string[] = []
let openRequests = 0

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** Adds a failure, without the lines of its stack that are in libraries. */
const addFailure = (...parts: unknown[]) => {
  const lines = format(...parts).split("\n")
  if (IGNORED.some(pattern => pattern.test(lines[0]))) return
  failures.push(lines.filter(line => !/^ +(at|in) .*node_modules/.test(line)).join("\n"))
}

/** Fails the test. Without a stack, Jest only prints the texts. */
const failWith = (texts: string[]) => {
  if (texts.length) throw Object.assign(new Error(), { stack: texts.join("\n\n") })
}

const isLoading = () =>
  openRequests > 0 || app.UNSAFE_queryAllByType(AfterDelay).length > 0 || hasLoader(app.toJSON())

/** Whether a request is running, or waits for its next attempt. */
const isRequesting = () => {
  const client = getQueryClient(store)
  return openRequests + client.isFetching() + client.isMutating() > 0
}

/** Waits until everything is loaded, or until a loader turns without any request. */
const settle = async () => {
  const latest = Date.now() + LONGEST_ANSWER
  let calm = 0
  let idle = 0
  while (calm < 3 && idle < MOST_IDLE_TICKS && !failures.length && Date.now() < latest) {
    await wait(TICK)
    if (isRequesting()) calm = idle = 0
    else {
      calm = isLoading() ? 0 : calm + 1
      idle++
    }
  }
}

/** Gives elements a size, as nothing is laid out here. */
const sendLayouts = () => {
  const event = { nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 200 } }, persist() {} }
  for (const { type, props } of app.UNSAFE_root.findAllByProps({}, { deep: true }))
    if (typeof type === "string") props.onLayout?.(event)
}

const start = async () => {
  const { SplashRoot } = require("@/startup/entry")
  globalThis.IS_REACT_ACT_ENVIRONMENT = true
  app = render(<SplashRoot />)
  // From here on the app runs freely, as on a phone.
  globalThis.IS_REACT_ACT_ENVIRONMENT = false
  while (!navigationRef.isReady()) await wait(TICK)
  STORE_ACTIONS.forEach(store.dispatch)
  await settle()
}

beforeAll(async () => {
  for (const kind of ["error", "warn"] as const)
    jest.spyOn(console, kind).mockImplementation(addFailure)
  jest
    .spyOn(crashReporter, "captureException")
    .mockImplementation((error, extra) => addFailure(error, extra ?? ""))
  const server = forwardTo(process.env.EXPO_PUBLIC_ORIGIN!)
  serve(async request => {
    openRequests++
    const answer = await server(request)
    openRequests--
    return answer
  })
  await AsyncStorage.setItem("root", JSON.stringify(JSON.parse(process.env.TRIAL_SESSION!).state))
  require("@/startup/startState")
  await start()
}, 300_000)

afterEach(async () => {
  failures = []
  if (navigationRef.isReady()) return
  // The crash screen has replaced the app.
  app.unmount()
  await start()
})

afterAll(() => {
  app.unmount()
  getQueryClient(store).clear()
})

test.each(SCREENS)("$route", async ({ route, navigator }) => {
  const params = ROUTE_PARAMS[route as keyof typeof ROUTE_PARAMS]
  const opened = navigator
    ? { name: navigator, params: { screen: route, params } }
    : { name: route, params }
  navigationRef.dispatch(CommonActions.reset({ index: 1, routes: [BEHIND, opened] }))
  await settle()
  sendLayouts()
  await settle()

  const drawn = app.toJSON()
  const front = getFrontScreen(drawn)
  if (isLoading()) failures.push("It goes on loading.")
  if (app.UNSAFE_queryAllByType(RetryButton).length)
    failures.push("It says that it couldn't load. Does it need parameters (trial/routeParams.ts)?")
  if (!front || isEmpty(front))
    failures.push("It shows nothing. Does it need parameters (trial/routeParams.ts)?")
  failWith([...new Set([...failures, ...findRefused(drawn)])])
})
