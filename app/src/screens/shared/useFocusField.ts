import { useFocusEffect } from "@react-navigation/native"
import { type RefObject, useCallback } from "react"

/** In ms. Waits for the end of the transition, which the keyboard would disturb. */
const DELAY = 700

interface Focusable {
  focus?: () => void
}

type Fields<Key extends string> = Partial<Record<Key, Focusable | null>>

/** Focuses the first field each time the screen comes to the front. */
export const useFocusField = <Key extends string = never>(
  ref: RefObject<(Focusable & Fields<NoInfer<Key>>) | null>,
  key?: Key,
) =>
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => {
        const field: Focusable | null | undefined = key ? ref.current?.[key] : ref.current
        field?.focus?.()
      }, DELAY)
      return () => clearTimeout(timer)
    }, [ref, key]),
  )
