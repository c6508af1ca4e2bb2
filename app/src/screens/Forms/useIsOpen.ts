import { useEffect, useRef } from "react"

/** Whether the screen still stands when something that it waited for is there. */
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
