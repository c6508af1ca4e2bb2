import { NavigationContext } from "@react-navigation/native"
import { act, render, renderHook, screen } from "@testing-library/react-native"
import type { ReactNode } from "react"
import { Provider } from "react-redux"

import { navigate } from "@/navigation/navigate"
import { getLaunchLink } from "@/platform/page/linking"
import { userCreators } from "@/store/slices/user"
import { createStore } from "@/store/store"
import { bootstrapI18n } from "@/translations/i18n"

import { FamilyInviteBannerUI } from "./FamilyInviteBanner"
import { useAutoRedirectFamilyInvite } from "./useAutoRedirectFamilyInvite"

jest.mock("@/navigation/navigate", () => ({ navigate: jest.fn() }))
jest.mock("@/platform/page/linking", () => ({ getLaunchLink: jest.fn() }))
jest.mock("@/platform/notifications/notifications", () => ({
  wasOpenedByNotification: async () => false,
}))

const EMMA = { id: 4, appUser: { firstName: "Emma" } }

const refresh = (store: ReturnType<typeof createStore>, pendingInvite: typeof EMMA | null) =>
  act(async () => {
    store.dispatch(userCreators.userSuccess({ id: 1, pendingInvite, detail: true }))
  })

const openHome = async (launchLink: string | null, isFocused = () => true) => {
  jest.mocked(getLaunchLink).mockResolvedValue(launchLink)
  jest.mocked(navigate).mockClear()
  const store = createStore()
  store.dispatch(userCreators.userSuccess({ id: 1 }))
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={{ isFocused } as never}>
      <Provider store={store}>{children}</Provider>
    </NavigationContext>
  )
  const mount = async () => {
    renderHook(useAutoRedirectFamilyInvite, { wrapper })
    await act(async () => {})
  }
  return { store, mount }
}

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test("a fresh record with an invitation opens it, after a moment", async () => {
  const { store, mount } = await openHome(null)
  await mount()
  await refresh(store, null)
  await pass(1000)
  expect(navigate).not.toHaveBeenCalled()
  await refresh(store, EMMA)
  await pass(500)
  expect(navigate).not.toHaveBeenCalled()
  await pass(200)
  expect(navigate).toHaveBeenCalledTimes(1)
  // Something else about the user has changed.
  act(() => void store.dispatch(userCreators.userSuccess({ id: 1, pendingInvite: { ...EMMA } })))
  await pass(1000)
  expect(navigate).toHaveBeenCalledTimes(1)
  await refresh(store, EMMA)
  await pass(700)
  expect(navigate).toHaveBeenCalledTimes(2)
})

test("an invitation doesn't cover what the user has opened", async () => {
  const isFocused = jest.fn(() => true)
  const { store, mount } = await openHome(null, isFocused)
  await mount()
  await refresh(store, EMMA)
  isFocused.mockReturnValue(false)
  await pass(1000)
  expect(navigate).not.toHaveBeenCalled()
})

test("an invitation from an earlier run opens nothing", async () => {
  const { store, mount } = await openHome(null)
  await refresh(store, EMMA)
  await pass(6000)
  await mount()
  await pass(1000)
  expect(navigate).not.toHaveBeenCalled()
})

test("what a link has opened stays in front for a minute", async () => {
  const { store, mount } = await openHome("https://link.qel.example/explorer")
  await mount()
  await refresh(store, EMMA)
  await pass(1000)
  expect(navigate).not.toHaveBeenCalled()
  await pass(60_000)
  await refresh(store, EMMA)
  await pass(1000)
  expect(navigate).toHaveBeenCalledTimes(1)
})

test("an asterisk in a name leaves the banner's title whole", async () => {
  jest.useRealTimers()
  await bootstrapI18n("en")
  render(<FamilyInviteBannerUI coparentName="Em*ma*" onPress={() => {}} />)
  expect(screen.getByText("Join Emma!")).toBeTruthy()
})
