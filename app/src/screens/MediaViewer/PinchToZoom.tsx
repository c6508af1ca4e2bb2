import { type PropsWithChildren, useEffect, useRef, useState } from "react"
import { Animated, StyleSheet, View, type ViewStyle } from "react-native"
import { Pressable } from "@/design/Pressable"
import { keepPinch } from "./keepPinch"
import { usePinchToZoom } from "./usePinchToZoom"

const DOUBLE_TAP_MS = 300

/** Lets a browser handle the swipe to the next picture, until this one is zoomed. */
const FREE = { touchAction: "pan-x" } as ViewStyle
const HELD = { touchAction: "none" } as ViewStyle

type PinchToZoomProps = PropsWithChildren<{
  /**
   * Called with true while the content is zoomed or touched by two fingers. Disable surrounding
   * scroll views then.
   */
  onHold?: (isHeld: boolean) => void
  onPress?: () => void
}>

/** Zooms its content with two fingers or a double tap. */
export const PinchToZoom = ({ onHold, onPress, children }: PinchToZoomProps) => {
  const view = useRef<View>(null)
  const frame = useRef({ width: 0, height: 0 })
  const content = useRef({ width: 0, height: 0 })
  const lastPress = useRef(0)
  const [isHeld, setIsHeld] = useState(false)
  useEffect(() => keepPinch(view.current), [])

  const { panHandlers, transform, toggle } = usePinchToZoom({
    getFrame: () => frame.current,
    getContent: () => content.current,
    onHold: held => {
      setIsHeld(held)
      onHold?.(held)
    },
  })

  const press = () => {
    const isDouble = Date.now() - lastPress.current < DOUBLE_TAP_MS
    lastPress.current = isDouble ? 0 : Date.now()
    if (isDouble) toggle()
    onPress?.()
  }

  return (
    <View
      ref={view}
      {...panHandlers}
      onLayout={({ nativeEvent }) => {
        frame.current = nativeEvent.layout
      }}
      style={[styles.fill, isHeld ? HELD : FREE]}
    >
      <Pressable
        role="none"
        accessible={false}
        feedback="none"
        onPress={press}
        style={[styles.fill, styles.centred]}
      >
        <Animated.View
          onLayout={({ nativeEvent }) => {
            content.current = nativeEvent.layout
          }}
          style={{ transform }}
        >
          {children}
        </Animated.View>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { alignItems: "center", justifyContent: "center" },
})
