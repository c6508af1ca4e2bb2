import { type PropsWithChildren, useEffect, useLayoutEffect, useRef, useState } from "react"
import {
  KeyboardAvoidingView,
  Modal as NativeModal,
  type ModalProps as NativeModalProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { enterWindow, rememberFocus } from "@/platform/device/overlayWindow"
import { SafeArea } from "@/platform/device/safeArea"
import { AccentScope } from "../colors"
import { AndroidModalShownProvider } from "../Text"
import { type AccentName, colorTokens } from "../tokens"
import { useIsVisible, WithinModalProvider } from "./modalOrder"
import { Popup } from "./Popup"

export type ModalProps = PropsWithChildren<
  Omit<NativeModalProps, "visible" | "transparent" | "onRequestClose" | "style"> & {
    isVisible: boolean
    onClose?: () => void
    /** Dims the screen behind the modal; a press on it closes the modal. */
    withBackdrop?: boolean
    accentScope?: AccentName
    style?: StyleProp<ViewStyle>
  }
>

/** In a browser a click beside the buttons would also press the card that the modal stands in. */
const KEEP_CLICKS = {
  onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
}

export const Modal = ({
  isVisible,
  onClose,
  withBackdrop = false,
  accentScope = "lilac",
  onShow,
  style,
  children,
  ...props
}: ModalProps) => {
  const { canMount } = useIsVisible(isVisible)
  const [isShown, setIsShown] = useState(false)
  const isOpen = isVisible && canMount
  const close = useRef(onClose)
  close.current = onClose
  // Asked for before its content is there, which may take the focus at once.
  const returnFocus = useRef<() => void>(undefined)
  if (isVisible) returnFocus.current ??= rememberFocus()
  useLayoutEffect(() => {
    if (!isOpen) return
    const leave = enterWindow(() => close.current?.())
    return () => {
      leave()
      returnFocus.current?.()
      returnFocus.current = undefined
    }
  }, [isOpen])
  useEffect(() => {
    if (!isVisible) setIsShown(false)
  }, [isVisible])

  return (
    <NativeModal
      {...props}
      visible={isOpen}
      transparent={withBackdrop}
      onRequestClose={onClose}
      statusBarTranslucent
      navigationBarTranslucent
      onShow={event => {
        setIsShown(true)
        onShow?.(event)
      }}
    >
      <AndroidModalShownProvider isShown={isShown}>
        <KeyboardAvoidingView behavior="padding" style={styles.fill}>
          <WithinModalProvider value={true}>
            <SafeArea>
              <Popup>
                <AccentScope value={accentScope}>
                  {/* Takes the focus in browsers, or the first input would and open the keyboard. */}
                  <View
                    tabIndex={-1}
                    {...KEEP_CLICKS}
                    // Lets screen reader users close a dialog that has no buttons.
                    onAccessibilityEscape={onClose}
                    style={[StyleSheet.absoluteFill, styles.root, style]}
                  >
                    {/* No button: screen readers and the keyboard would stop at it first. */}
                    <View
                      testID="modalBackdrop"
                      style={[StyleSheet.absoluteFill, withBackdrop && styles.backdrop]}
                      onStartShouldSetResponder={() => withBackdrop}
                      onResponderRelease={onClose}
                    />
                    {children}
                  </View>
                </AccentScope>
              </Popup>
            </SafeArea>
          </WithinModalProvider>
        </KeyboardAvoidingView>
      </AndroidModalShownProvider>
    </NativeModal>
  )
}

export const SafeAreaModal = ({ children, ...props }: ModalProps) => (
  <Modal {...props}>
    <SafeAreaView style={styles.fill}>{children}</SafeAreaView>
  </Modal>
)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The browser draws its own ring however narrow it is to be.
  root: { outlineStyle: "solid", outlineWidth: 0 },
  backdrop: { backgroundColor: colorTokens.surface.overlay },
})
