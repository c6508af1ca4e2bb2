import { logReviewInAppOpened } from "@/analytics/contentEvents"
import { canReview, requestReview } from "@/platform/device/storeReview"
import { captureException } from "@/platform/vendors/crashReporting"

/** Asks for a rating in the store, where the phone can; the system decides whether it is shown. */
export const reviewInApp = async () => {
  try {
    if (!(await canReview())) return
    await requestReview()
    void logReviewInAppOpened()
  } catch (error) {
    captureException(error)
  }
}
