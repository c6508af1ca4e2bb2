import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useState,
} from "react"
import { AccessibilityInfo, Animated, Easing, Keyboard, StyleSheet } from "react-native"
import { NATIVE_DRIVER, spareMotion, useAnimatedValue } from "@/platform/device/motion"
import { Text } from "../Text"
import { colorTokens, DEVICE_CONSTANTS } from "../tokens"

export type PopupType = "success" | "error"
type DisplayText = (text: string, type?: PopupType) => void

const DisplayTextContext = createContext<DisplayText>(() => {})
export const PopupProvider = DisplayTextContext.Provider
/** Shows a short text about the outcome of an action. */
export const usePopup = () => useContext(DisplayTextContext)

const SLIDE_MS = 600
const HOLD_MS = 3000

/**
 * Where the toast rests, in points from the top. Leave `keyboardHeight` out while no keyboard is
 * open.
 */
export const restingPlace = (screenHeight: number, keyboardHeight?: number) => {
  if (keyboardHeight === undefined) return screenHeight * 0.85 - 24
  return keyboardHeight ? screenHeight - keyboardHeight - 100 : screenHeight * 0.5 - 24
}

const slide = (offset: Animated.Value, toValue: number) =>
  spareMotion(
    Animated.timing(offset, {
      toValue,
      duration: SLIDE_MS,
      easing: Easing.elastic(1.2),
      useNativeDriver: NATIVE_DRIVER,
    }),
    offset,
    toValue,
  )

interface ToastText {
  text: string
  type: PopupType
}

/** Stays mounted after its time: the next text replaces it and is shown for as long. */
const Toast = ({ toast }: { toast: ToastText }) => {
  const offset = useAnimatedValue(DEVICE_CONSTANTS.SCREEN_HEIGHT)
  const [isOver, setIsOver] = useState(false)
  const isError = toast.type === "error"

  useEffect(() => {
    setIsOver(false)
    // Only Android and browsers read a live region by themselves.
    if (DEVICE_CONSTANTS.IS_IOS) AccessibilityInfo.announceForAccessibility(toast.text)
    const keyboardHeight = Keyboard.isVisible() ? (Keyboard.metrics()?.height ?? 0) : undefined
    const motion = Animated.sequence([
      slide(offset, restingPlace(DEVICE_CONSTANTS.SCREEN_HEIGHT, keyboardHeight)),
      Animated.delay(HOLD_MS),
      slide(offset, DEVICE_CONSTANTS.SCREEN_HEIGHT),
    ])
    motion.start(({ finished }) => finished && setIsOver(true))
    // Its end would take the next text away early.
    return () => motion.stop()
  }, [toast, offset])

  return (
    <Animated.View
      accessible
      role="alert"
      aria-live="polite"
      // It then stands below the screen, where a screen reader would still find it.
      aria-hidden={isOver}
      style={[styles.toast, isError && styles.error, { transform: [{ translateY: offset }] }]}
    >
      <Text accent="danger" color={isError ? "accentPrimaryHeavyContrast" : "primaryInverse"}>
        {toast.text}
      </Text>
    </Animated.View>
  )
}

/** Shows the toasts that its children ask for. */
export const Popup = ({ children }: PropsWithChildren) => {
  const [toast, setToast] = useState<ToastText>()
  const displayText = useCallback<DisplayText>(
    (text, type = "success") => setToast({ text, type }),
    [],
  )
  return (
    <>
      {toast?.text ? <Toast toast={toast} /> : null}
      <PopupProvider value={displayText}>{children}</PopupProvider>
    </>
  )
}

const styles = StyleSheet.create({
  toast: {
    // It may lie over the button that tries again.
    pointerEvents: "none",
    position: "absolute",
    top: 0,
    alignSelf: "center",
    maxWidth: DEVICE_CONSTANTS.WINDOW_WIDTH - 32,
    paddingVertical: 16,
    paddingHorizontal: 24,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colorTokens.surface.primaryInverse,
    borderRadius: 10,
    zIndex: 5,
  },
  error: { backgroundColor: colorTokens.accent.danger.tertiaryContrast },
})
