/*
 * Keeps the keyboard's latest state in one module-wide variable, fed by the system's events, for
 * components and plain callers alike.
 */
import { useSyncExternalStore } from "react"
import { Keyboard, Platform } from "react-native"

export type KeyboardState = { isVisible: boolean; height: number }

const HIDDEN: KeyboardState = { isVisible: false, height: 0 }

let current = HIDDEN
const listeners = new Set<() => void>()

/**
 * The state is replaced, not modified, because React compares snapshots by identity; it is set
 * before the listeners run, as they read it.
 */
const change = (next: KeyboardState) => {
  current = next
  for (const listener of listeners) listener()
}

// Android has no event before the keyboard moves.
const when = Platform.OS === "ios" ? "Will" : "Did"
Keyboard.addListener(`keyboard${when}Show`, event =>
  change({ isVisible: true, height: event.endCoordinates.height }),
)
Keyboard.addListener(`keyboard${when}Hide`, () => change(HIDDEN))

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => {
    listeners.delete(listener)
  }
}

export const getKeyboardState = () => current

export const useKeyboard = () => useSyncExternalStore(subscribe, getKeyboardState)
