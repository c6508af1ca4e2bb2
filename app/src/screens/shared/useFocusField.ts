import { useFocusEffect } from "@react-navigation/native"
import { type RefObject, useCallback } from "react"

/** The transition has ended by then, and the keyboard doesn't shake it. */
const DELAY = 700

interface Focusable {
  focus?: () => void
}

type Fields<Key extends string> = Partial<Record<Key, Focusable | null>>

/** Gives a screen's first field the keyboard, each time the screen comes to the front. */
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
