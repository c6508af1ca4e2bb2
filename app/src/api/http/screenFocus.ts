import { NavigationContext } from "@react-navigation/native"
import { useCallback, useContext, useEffect, useRef, useSyncExternalStore } from "react"

/** Whether the screen around the caller is in front. Outside of any screen it always is. */
export const useScreenFocus = () => {
  const navigation = useContext(NavigationContext)
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stops = [
        navigation?.addListener("focus", onChange),
        navigation?.addListener("blur", onChange),
      ]
      return () => {
        for (const stop of stops) stop?.()
      }
    },
    [navigation],
  )
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true)
}

/**
 * Hands on the answer to a request while the screen around the caller is in front. An answer that
 * comes while another screen covers it waits; once the screen has closed, by the user or with the
 * session, nobody hears of it any more, and so it can't act on what is open by then.
 */
export const useWhenInFront = () => {
  const isFocused = useScreenFocus()
  const screen = useRef({ isInFront: false, answers: [] as (() => void)[] }).current

  useEffect(() => {
    screen.isInFront = isFocused
    if (isFocused) for (const hear of screen.answers.splice(0)) hear()
    return () => {
      screen.isInFront = false
    }
  }, [isFocused, screen])

  return useCallback(
    <Answer>(answer: Promise<Answer>) =>
      new Promise<Answer>((resolve, reject) => {
        const tell = (hear: () => void) => {
          if (screen.isInFront) hear()
          else screen.answers.push(hear)
        }
        answer.then(
          value => tell(() => resolve(value)),
          error => tell(() => reject(error)),
        )
      }),
    [screen],
  )
}
