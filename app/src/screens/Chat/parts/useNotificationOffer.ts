import { useState } from "react"

/** Offers notifications, until the user declines. Then not before the next start of the app. */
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
