/*
 * Checks when a caller hears of an answer, using a hand-made navigation object in place of a real
 * navigator. The test switches the focus and afterwards closes the screen, while `heard` records
 * what came through.
 */
import { NavigationContext } from "@react-navigation/native"
import { act, renderHook } from "@testing-library/react-native"
import type { ContextType, PropsWithChildren } from "react"

import { useWhenInFront } from "./screenFocus"

/** A screen that others can cover. */
const openScreen = () => {
  const listeners = new Set<() => void>()
  let isFocused = true
  const navigation = {
    isFocused: () => isFocused,
    // The event's name is ignored, so a listener runs on each change of focus.
    addListener: (_event: string, listener: () => void) => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  } as unknown as ContextType<typeof NavigationContext>
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContext value={navigation}>{children}</NavigationContext>
  )
  const setFocused = (next: boolean) =>
    act(async () => {
      // Set before the listeners run, since one of them may ask `isFocused` at once.
      isFocused = next
      for (const listener of listeners) listener()
    })
  return { ...renderHook(useWhenInFront, { wrapper }), setFocused }
}

test("an answer is heard in front, waits behind another screen, and is lost with its own", async () => {
  const { result, setFocused, unmount } = openScreen()
  const heard: string[] = []
  const ask = (name: string, answer = Promise.resolve()) =>
    act(async () => {
      // Not awaited: behind another screen this promise stays open until the focus returns, and
      // `act` would wait for it.
      void result.current(answer).then(
        () => heard.push(name),
        () => heard.push(`${name} failed`),
      )
    })

  await ask("in front")
  expect(heard).toEqual(["in front"])

  await setFocused(false)
  await ask("saved behind")
  await ask("behind", Promise.reject(new Error("refused")))
  expect(heard).toEqual(["in front"])
  // Both answers are let through in the order they came, the refusal still as a failure.
  await setFocused(true)
  expect(heard).toEqual(["in front", "saved behind", "behind failed"])

  unmount()
  await ask("closed")
  // The promise neither resolves nor rejects after the unmount, so the three earlier entries
  // remain.
  expect(heard).toHaveLength(3)
})
