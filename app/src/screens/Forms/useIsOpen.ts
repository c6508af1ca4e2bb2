import { useEffect, useRef } from "react"

/** Returns a ref that tells whether the screen is still open. */
export const useIsOpen = () => {
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])
  return isOpen
}
