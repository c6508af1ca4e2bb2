/*
 * Runs the calls of `navigate.ts` against a real navigation container and compares the stack that
 * results, written as text by `getScreens`. Each test mounts the app with `openApp`, whose
 * `onReady` runs the calls stored until then, and makes its moves through `move`. The container is
 * reached through the shared `navigationRef`, so only one app may be mounted at a time.
 */
import { NavigationContainer, type NavigationState } from "@react-navigation/native"
import { act, render } from "@testing-library/react-native"
import { Keyboard } from "react-native"
import { Provider } from "react-redux"

import { store } from "@/store/store"
import { bootstrapI18n } from "@/translations/i18n"
import { toRoute } from "./destinations"
import { ChatNavigator, HomeNavigator, JournalingNavigator } from "./featureStacks"
import {
  canGoBack,
  getStoredNavigation,
  goBack,
  isInChatRoute,
  navigate,
  navigateWithKeyboard,
  navigationRef,
  pop,
  popTo,
  push,
  pushNoDismiss,
  replace,
} from "./navigate"
import { ScreenStack } from "./ScreenStack"
import { TabNavigator } from "./TabNavigator"

const navigators = {
  tabBarNavigator: TabNavigator,
  homeNavigator: HomeNavigator,
  journalingNavigator: JournalingNavigator,
  chatNavigator: ChatNavigator,
}

const openApp = () =>
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} onReady={getStoredNavigation}>
        <ScreenStack
          routes={[
            ...Object.keys(navigators),
            "tipHistoryScreen",
            "profileScreen",
            "communityChatScreen",
          ]}
          navigators={navigators}
          initialParams={{ tipHistoryScreen: { offset: 0 } }}
        />
      </NavigationContainer>
    </Provider>,
  )

/** Writes the open screens as text: "home(a b)" for a navigator and its screens. */
const write = ({ type, index, routes }: NavigationState): string =>
  (type === "tab" ? [routes[index]] : routes)
    .map(({ name, state }) =>
      state ? `${name.replace("Navigator", "")}(${write(state as NavigationState)})` : name,
    )
    .join(" ")
/**
 * Starts at the root, so the text shows the whole stack from the bottom to the front. Of the tabs
 * it names only the one that is shown.
 */
const getScreens = () => {
  const state = navigationRef.getRootState()
  return state && write(state)
}

beforeAll(() => bootstrapI18n("en"))

const dismiss = jest.spyOn(Keyboard, "dismiss")
// The spy on `Keyboard.dismiss` serves the whole file, so its count has to start at zero for each
// test.
beforeEach(() => {
  jest.useFakeTimers()
  dismiss.mockClear()
})
afterEach(() => jest.useRealTimers())

/**
 * `act` applies the state changes before it returns, so the next line already sees the new stack.
 */
const move = (run: () => void) => act(run)

test("what was asked for too early happens in its order once the app is ready", () => {
  navigate("profileScreen")
  push("tipHistoryScreen")
  navigateWithKeyboard("homeNavigator", { screen: "expertDetails" })
  goBack()
  pop()
  popTo("profileScreen")
  expect(canGoBack()).toBeUndefined()
  // These two come from `pop` and `popTo`, which don't wait for the container: they dismiss the
  // keyboard at once and, with no container there, move nothing.
  expect(dismiss).toHaveBeenCalledTimes(2)
  openApp()
  // The stored `goBack` runs last and closes the home navigator that the call before it had
  // opened.
  expect(getScreens()).toBe("tabBar(homeTab) profileScreen tipHistoryScreen")
  // `navigate`, `push` and `goBack` add one each when they run, and `navigateWithKeyboard` adds
  // none: 2 + 3 = 5.
  expect(dismiss).toHaveBeenCalledTimes(5)
  // `push` gave no parameters, so these are the `initialParams` of the route.
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ offset: 0 })
})

test("a screen of the navigator in front opens inside it", () => {
  openApp()
  const scene = (week: number) => ({ screen: "babySceneScreen" as const, params: { week } })
  move(() => navigate("homeNavigator", scene(11)))
  move(() => navigate("homeNavigator", { screen: "expertInfo" }))
  // The home navigator is in front, so this acts inside it: it goes back to the open
  // `babySceneScreen`, drops `expertInfo` above it and sets week 12.
  move(() => navigate("homeNavigator", scene(12)))
  expect(getScreens()).toBe("tabBar(homeTab) home(babySceneScreen)")
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ week: 12 })

  move(() => push("journalingNavigator", { screen: "todoScreen" }))
  move(() => push("journalingNavigator", { screen: "todoScreen" }))
  move(() => replace("journalingNavigator", { screen: "bellyScreen" }))
  expect(getScreens()).toBe(
    "tabBar(homeTab) home(babySceneScreen) journaling(todoScreen bellyScreen)",
  )

  move(() => navigate("homeNavigator", { screen: "expertInfo" }))
  move(() => navigate("journalingNavigator", { screen: "todoScreen" }))
  // Home now lies under journaling, so the action names the navigator itself. `pop` works on both
  // levels: journaling is closed, and inside home `expertInfo` goes too, back to the scene that
  // was open.
  move(() => navigate("homeNavigator", scene(13)))
  expect(getScreens()).toBe("tabBar(homeTab) home(babySceneScreen)")
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ week: 13 })

  move(() => pushNoDismiss("profileScreen"))
  move(() => push("profileScreen"))
  move(() => pop(2))
  expect(getScreens()).toBe("tabBar(homeTab) home(babySceneScreen)")
})

test("a tab keeps its parameters unless it is given new ones", () => {
  openApp()
  // `params` is left out when none are given, while `{}` is passed on. `makeNavigate` merges in
  // the first case and replaces in the second.
  const open = (screen: "chatTab" | "homeTab" | "journalingTab", params?: object) =>
    move(() => navigate("tabBarNavigator", { screen, ...(params && { params }) }))
  open("chatTab", { chatTarget: "parent" })
  open("homeTab", { autoOpenWrapAtIndex: 2 })
  open("chatTab")
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ chatTarget: "parent" })
  open("homeTab", {})
  expect(navigationRef.getCurrentRoute()?.params).toEqual({})
  move(() => push("profileScreen"))
  open("journalingTab")
  expect(getScreens()).toBe("tabBar(journalingTab)")
  // For the tabs `push` acts like `navigate`, so this changes the tab and adds no second set of
  // tabs.
  move(() => push("tabBarNavigator", { screen: "chatTab" }))
  expect(getScreens()).toBe("tabBar(chatTab)")
})

test("the conversation in front is known by its name", () => {
  openApp()
  move(() => navigate("chatNavigator", { screen: "roomChatScreen", params: { discussionId: 42 } }))
  // The route holds the number 42 and the data the text "42"; both are compared as texts.
  expect(isInChatRoute({ discussionId: "42" })).toBe(true)
  expect(isInChatRoute({ discussionId: "43" })).toBe(false)
  // The parameter alone isn't enough: this screen isn't listed as one that shows a conversation.
  move(() => push(...toRoute({ screen: "profileScreen", params: { discussionId: 42 } })))
  expect(isInChatRoute({ discussionId: "42" })).toBe(false)
  move(() => push(...toRoute({ screen: "communityChatScreen", params: { threadId: 42 } })))
  expect(isInChatRoute({ threadId: "42" })).toBe(true)
  // This screen is known by its `threadId`, which the data lack, so 42 is compared with
  // "undefined".
  expect(isInChatRoute({ discussionId: "42" })).toBe(false)
})
