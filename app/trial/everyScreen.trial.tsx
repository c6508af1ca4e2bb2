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
import { Calm } from "@/navigation/ScreenSuspense"
import { crashReporter } from "@/platform/vendors/crashReporter"
import { store } from "@/store/store"
import "@/startup/registerScreens"

import { findRefused, getFrontScreen, hasLoader, isEmpty } from "./drawn"
import { LEFT_OUT, ROUTE_PARAMS } from "./routeParams"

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

/** All that is registered; a new screen is here by itself. */
const SCREENS = [
  ...Object.entries(STACKS).flatMap(([navigator, stack]) =>
    Object.values(stack).map(route => ({ route, navigator })),
  ),
  ...Object.values(COMMON_SCREEN_STACK).map(route => ({ route, navigator: undefined })),
].filter(({ route }) => !LEFT_OUT.includes(route))

/** A screen that may be left has one behind it. */
const BEHIND = { key: "behind", name: COMMON_SCREEN_STACK.PROFILE_SCREEN }
const LONGEST_LOAD = 12_000

const IGNORED = [
  // The baby's scene keeps its files on the phone's disk, which there is none of here.
  /^Error loading models/,
]

let app: ReturnType<typeof render>
let failures: string[] = []
let openRequests = 0

const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** Of the lines that led there, our own. */
const tell = (...parts: unknown[]) => {
  const lines = format(...parts).split("\n")
  failures.push(lines.filter(line => !/^ +(at|in) .*node_modules/.test(line)).join("\n"))
}

const isLoading = () =>
  openRequests > 0 || app.UNSAFE_queryAllByType(Calm).length > 0 || hasLoader(app.toJSON())

const settle = async () => {
  const start = Date.now()
  for (
    let calm = 0;
    calm < 3 && !failures.length && Date.now() - start < LONGEST_LOAD;
    calm = isLoading() ? 0 : calm + 1
  )
    await wait(15)
}

/** Nothing is measured here: elements that wait for their size are told one. */
const sendLayouts = () => {
  const event = { nativeEvent: { layout: { x: 0, y: 0, width: 390, height: 200 } }, persist() {} }
  for (const { type, props } of app.UNSAFE_root.findAllByProps({}, { deep: true }))
    if (typeof type === "string") props.onLayout?.(event)
}

const start = async () => {
  const { SplashRoot } = require("@/startup/entry")
  globalThis.IS_REACT_ACT_ENVIRONMENT = true
  app = render(<SplashRoot />)
  // From here on the app runs by itself, as on a phone.
  globalThis.IS_REACT_ACT_ENVIRONMENT = false
  while (!navigationRef.isReady()) await wait(50)
  await settle()
}

beforeAll(async () => {
  for (const kind of ["error", "warn"] as const) jest.spyOn(console, kind).mockImplementation(tell)
  jest.spyOn(crashReporter, "captureException").mockImplementation(error => tell(error))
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
}, 120_000)

afterEach(async () => {
  failures = []
  if (navigationRef.isReady()) return
  // The crash screen has taken the app's place.
  app.unmount()
  await start()
})

afterAll(() => {
  app.unmount()
  getQueryClient(store).clear()
})

test.each(SCREENS)("$route", async ({ route, navigator }) => {
  const params = ROUTE_PARAMS[route]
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
  const found = failures.filter(text => !IGNORED.some(pattern => pattern.test(text)))
  expect([...new Set([...found, ...findRefused(drawn)])]).toEqual([])
})
