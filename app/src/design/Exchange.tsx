/*
 * Swaps one content for another with a fade and an optional slide. A changed id is noticed during
 * render: the previous content is kept as the leaving one beside the new, each in its own keyed
 * layer, until a timer removes it. With reduced motion the new content simply takes the place of
 * the old.
 */
import { type PropsWithChildren, type ReactNode, useEffect, useRef, useState } from "react"
import { Animated, StyleSheet, View } from "react-native"
import { NATIVE_DRIVER, useAnimatedValue, useReducedMotion } from "@/platform/device/motion"

const DURATION = 200
/** The next content begins to come while the last one still fades. */
const DELAY = 100

/**
 * Both distances count as 0 when left out, so the content fades in without a slide. Negative ones
 * begin at the left or above.
 */
interface Way {
  /** How far from its place the next content begins, in points: to the right, and down. */
  fromX?: number
  fromY?: number
}

type LayerProps = PropsWithChildren<Way & { isLeaving: boolean; isFirst: boolean }>

/**
 * One content with its own progress from 0, unseen, to 1, in place. The same layer serves for
 * coming and leaving, since its key stays the same.
 */
const Layer = ({ isLeaving, isFirst, fromX = 0, fromY = 0, children }: LayerProps) => {
  const progress = useAnimatedValue(isFirst ? 1 : 0)
  // Fixed at mount, so that a direction meant for the next content doesn't shift this one.
  const [way] = useState({ fromX, fromY })
  // With a distance of 40 and a progress of 0.25 the content still stands 30 points away.
  const move = (distance: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] })

  useEffect(() => {
    // A new content is fully there after 300 milliseconds, 100 of waiting and 200 of moving; the
    // old one is gone after 200.
    const motion = Animated.timing(progress, {
      toValue: isLeaving ? 0 : 1,
      duration: DURATION,
      delay: isLeaving ? 0 : DELAY,
      useNativeDriver: NATIVE_DRIVER,
    })
    motion.start()
    return () => motion.stop()
  }, [isLeaving, progress])

  return (
    <Animated.View
      aria-hidden={isLeaving}
      style={[
        isLeaving
          ? styles.leaving
          : { transform: [{ translateX: move(way.fromX) }, { translateY: move(way.fromY) }] },
        { opacity: progress },
      ]}
    >
      {children}
    </Animated.View>
  )
}

interface Content {
  id: string
  children: ReactNode
}

/** Shows one content at a time: another `id` lets the last one fade while the next one slides in. */
export const Exchange = ({ id, children, ...way }: PropsWithChildren<Way & { id: string }>) => {
  const isStill = useReducedMotion()
  // The content present at mount is shown at once, without an entrance.
  const [firstId] = useState(id)
  const last = useRef<Content>({ id, children })
  const [leaving, setLeaving] = useState<Content>()
  // From "a" to "b", `last` still holds "a" here, so "a" becomes the leaving one. The next line
  // must come after this: it stores "b", so the repeated render finds equal ids and doesn't set
  // the state again.
  if (last.current.id !== id && !isStill) setLeaving(last.current)
  last.current = { id, children }

  useEffect(() => {
    if (!leaving) return
    // As long as the fade of the old layer; a shorter time would cut it off.
    const timer = setTimeout(() => setLeaving(undefined), DURATION)
    return () => clearTimeout(timer)
  }, [leaving])

  // The ids are compared so that a content which comes back while it is leaving isn't drawn twice
  // under one key.
  const contents = leaving && leaving.id !== id ? [leaving, last.current] : [last.current]
  return (
    <View>
      {contents.map(content => (
        <Layer
          key={content.id}
          {...way}
          isFirst={isStill || (!leaving && content.id === firstId)}
          isLeaving={content.id !== id}
        >
          {content.children}
        </Layer>
      ))}
    </View>
  )
}

/**
 * Out of the flow, so the container already has the size of the new content, and without presses
 * on what is going away.
 */
const styles = StyleSheet.create({
  leaving: { position: "absolute", top: 0, left: 0, right: 0, pointerEvents: "none" },
})
