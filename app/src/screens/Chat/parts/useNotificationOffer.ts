import { useState } from "react"

/** Offers notifications until they have been declined, and then not before the app starts anew. */
export const createNotificationOffer = () => {
  let isOver = false
  return () => {
    const [isVisible, setIsVisible] = useState(!isOver)
    const close = () => {
      isOver = true
      setIsVisible(false)
    }
    return { isVisible, onClose: close }
  }
}
