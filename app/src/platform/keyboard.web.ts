/*
 * Reports a hidden keyboard at all times, with no events behind it.
 */
import type { KeyboardState } from "./keyboard"

const HIDDEN: KeyboardState = { isVisible: false, height: 0 }

export const getKeyboardState = () => HIDDEN

export const useKeyboard = getKeyboardState
