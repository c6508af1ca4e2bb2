/*
 * Checks when the system's launch screen, the app and the splash come and go. The real SplashRoot
 * runs on a fake clock, while the app and the update hook are mocks: the tests send the app's
 * signals by hand and set the update's state. Most expectations come in pairs, just before and
 * just after a moment on the timeline.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"

import { hideLaunchScreen } from "@/platform/start/launchScreen"
import { bootstrapI18n } from "@/translations/i18n"

import { RootComponent } from "./RootComponent"
import { SplashRoot } from "./SplashRoot"
import { useBundleUpdate } from "./useBundleUpdate"

// The tests' clock moves no animation of the other thread.
jest.mock("@/platform/device/motion", () => ({
  ...jest.requireActual("@/platform/device/motion"),
  NATIVE_DRIVER: false,
}))
jest.mock("@/platform/device/appState", () => ({
  getAppState: () => "active",
  onAppStateChange: () => () => {},
}))
jest.mock("@/platform/start/launchScreen", () => ({ hideLaunchScreen: jest.fn() }))
jest.mock("./useBundleUpdate", () => ({ useBundleUpdate: jest.fn() }))

// Draws nothing and reports nothing by itself, so the app stands only when a test says so.
jest.mock("./RootComponent", () => ({ RootComponent: jest.fn(() => null) }))

/**
 * The props of the latest render, or undefined as long as the app isn't mounted.
 */
const getRoot = () => jest.mocked(RootComponent).mock.lastCall?.[0]

const onReloadReady = jest.fn()
/**
 * SplashRoot reads a new state at its next render, not at the moment it is set.
 */
const setUpdate = (state: Partial<ReturnType<typeof useBundleUpdate>> = {}) =>
  jest.mocked(useBundleUpdate).mockReturnValue({
    isReady: { current: undefined },
    isCheckingForUpdate: false,
    isLoading: false,
    shouldReload: false,
    onReloadReady,
    ...state,
  })

/** Lets time pass in steps, as an animation moves with each frame. */
const pass = async (milliseconds: number) => {
  // For example, 25 ms pass as 10, 10 and 5. Each step has its own act, so what a timer changes is
  // drawn before the next one.
  for (let left = milliseconds; left > 0; left -= 10)
    await act(() => jest.advanceTimersByTimeAsync(Math.min(10, left)))
}

const start = async () => {
  render(<SplashRoot />)
  await pass(100)
  // Nothing is laid out in tests, so the event that makes the picture count as ready is sent by
  // hand.
  fireEvent(screen.getByTestId("splashPicture"), "layout")
}
const hasSplash = () => screen.queryByTestId("splash") !== null
const showApp = () =>
  act(() => {
    getRoot()?.onReady?.()
    getRoot()?.onRender?.()
    getRoot()?.onFirstRender?.()
  })

beforeAll(() => bootstrapI18n("en"))
beforeEach(() => {
  jest.useFakeTimers()
  // Clears the recorded calls but keeps the mocks' implementations.
  jest.clearAllMocks()
  setUpdate()
})
afterEach(() => jest.useRealTimers())

test("the app is mounted behind the splash, which moves and goes once the app stands", async () => {
  await start()
  // The layout event started PICTURE_DELAY, 150 ms: it still runs after 140 and is over after 160.
  await pass(140)
  expect(hideLaunchScreen).not.toHaveBeenCalled()
  await pass(20)
  expect(hideLaunchScreen).toHaveBeenCalledTimes(1)
  expect(getRoot()).toBeUndefined()
  // The app is mounted between 160 and 220 ms after the layout event.
  await pass(60)
  expect(getRoot()).toMatchObject({ splashAnimationDone: false, splashFadedOut: false })

  showApp()
  // The animation ends between 1050 and 1200 ms after the app's signals, and the splash is gone at
  // most 550 ms later.
  await pass(1050)
  expect(getRoot()?.splashAnimationDone).toBe(false)
  await pass(150)
  expect(getRoot()).toMatchObject({ splashAnimationDone: true, splashFadedOut: false })
  expect(hasSplash()).toBe(true)
  await pass(550)
  expect(getRoot()?.splashFadedOut).toBe(true)
  expect(hasSplash()).toBe(false)
})

test("a check for updates holds the app back for a while, an update the splash", async () => {
  setUpdate({ isCheckingForUpdate: true })
  await start()
  // A pending check moves the mounting to between 1250 and 1280 ms after the layout event.
  await pass(1250)
  expect(getRoot()).toBeUndefined()
  await pass(30)
  expect(getRoot()).toBeDefined()

  setUpdate({ isLoading: true })
  showApp()
  // The app has sent all its signals, so only the loading update keeps the splash up.
  await pass(3000)
  expect(hasSplash()).toBe(true)
  expect(screen.getByText("Checking for updates...")).toBeTruthy()
  setUpdate()
  act(() => getRoot()?.onReady?.())
  await pass(600)
  expect(hasSplash()).toBe(false)
  expect(onReloadReady).not.toHaveBeenCalled()
})

test("a fetched update is applied", async () => {
  setUpdate({ isLoading: true, shouldReload: true })
  await start()
  // Once, although SplashRoot renders repeatedly, as the effect's dependencies stay the same.
  expect(onReloadReady).toHaveBeenCalledTimes(1)
})

test("an app that never stands loses its splash all the same", async () => {
  // Without a layout event or a signal from the app, only the time limits move things on.
  render(<SplashRoot />)
  await pass(2700)
  expect(getRoot()?.splashAnimationDone).toBe(false)
  await pass(150)
  expect(getRoot()?.splashAnimationDone).toBe(true)
  // 2700, 150 and 2100 make 4950 ms, just short of PICTURE_LIMIT; the next 100 pass it.
  await pass(2100)
  expect(hideLaunchScreen).not.toHaveBeenCalled()
  await pass(100)
  expect(hideLaunchScreen).toHaveBeenCalledTimes(1)
  // The splash still stands at 7450 ms and is gone by 7550.
  await pass(2400)
  expect(hasSplash()).toBe(true)
  expect(screen.queryByText("Checking for updates...")).toBeNull()
  await pass(100)
  expect(hasSplash()).toBe(false)
})
