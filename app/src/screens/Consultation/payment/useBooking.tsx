/*
 * Sends a booking, paid or free, and sorts its failures into three kinds: slot taken, paid but not
 * booked, and the rest. The caller supplies the request and the navigation. Separate handlers for
 * the request keep the stored payment in step: success or a refused payment removes it, and other
 * errors leave it for another attempt.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { isCoverRefused, isSlotTaken } from "@/api/consultations"
import { getFailureKey } from "@/api/http/failureTexts"
import { useWhenInFront } from "@/api/http/screenFocus"
import { AlertModal } from "@/design/overlays/AlertModal"
import { usePopup } from "@/design/overlays/Popup"
import { useAppDispatch, useAppStore } from "@/store/hooks"

import type { BookingFlow } from "../booking/flows"

/**
 * Removes the stored payment once its consultation is booked, or when the service doesn't accept
 * it.
 */
export const usePaidIntentHandlers = ({ selectDraft, creators }: BookingFlow) => {
  const store = useAppStore()
  const dispatch = useAppDispatch()
  const forget = ({ paymentIntentId }: { paymentIntentId?: string }) => {
    // Reads the store at this moment and compares ids: if pi_2 was stored while pi_1 was being
    // booked, pi_2 stays.
    if (paymentIntentId && selectDraft(store.getState()).paidIntent?.id === paymentIntentId)
      dispatch(creators.setPaidIntent(null))
  }
  return {
    onSuccess: forget,
    onError: (error: unknown, booking: { paymentIntentId?: string }) => {
      if (isCoverRefused(error)) forget(booking)
    },
  }
}

interface BookingWays {
  /**
   * Gets the id of the payment, or nothing for a free booking.
   */
  send: (paymentIntentId?: string) => Promise<unknown>
  onBooked: (isPaid: boolean) => void
  onSlotTaken: () => void
}

interface BookingFailedAlertProps {
  isVisible: boolean
  onRetry: () => void
  onClose: () => void
}

const BookingFailedAlert = ({ isVisible, onRetry, onClose }: BookingFailedAlertProps) => {
  const { t } = useTranslation()
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("THERAPY.ERROR.DEFAULT.TITLE")}
      description={t("THERAPY.ERROR.DEFAULT.MESSAGE")}
      inlineActions={false}
      primaryAction={{ label: t("API_ERROR.RETRY"), onPress: onRetry }}
      secondaryAction={{ label: t("THERAPY.ERROR.DEFAULT.CTA"), onPress: onClose }}
    />
  )
}

/** Books a consultation, then continues or shows what went wrong. A payment is never made twice. */
export const useBooking = ({ send, onBooked, onSlotTaken }: BookingWays) => {
  const { t } = useTranslation()
  const showPopup = usePopup()
  const whenInFront = useWhenInFront()
  const [isBooking, setIsBooking] = useState(false)
  /** The id of a payment whose booking has failed. */
  const [unbooked, setUnbooked] = useState<string>()

  const book = async (paymentIntentId?: string) => {
    // Hides the alert of the last attempt, so it reappears only if this one fails too.
    setUnbooked(undefined)
    setIsBooking(true)
    try {
      await whenInFront(send(paymentIntentId))
      onBooked(!!paymentIntentId)
    } catch (error) {
      // The order matters. A taken slot comes first, even with a payment, as another slot can use
      // it. Next comes a payment that may still be booked, which gets the alert with a retry. A
      // free booking or a refused payment ends in the popup, since sending the same payment again
      // wouldn't help.
      if (isSlotTaken(error)) onSlotTaken()
      else if (paymentIntentId && !isCoverRefused(error)) setUnbooked(paymentIntentId)
      else showPopup(t(getFailureKey(error)), "error")
    }
    setIsBooking(false)
  }

  // The caller must render this element, or a failed paid booking goes unnoticed. Retrying sends
  // the same payment id; closing only hides the alert and leaves the stored payment alone.
  const failureAlert = (
    <BookingFailedAlert
      isVisible={!!unbooked}
      onRetry={() => book(unbooked)}
      onClose={() => setUnbooked(undefined)}
    />
  )
  return { book, isBooking, failureAlert }
}
