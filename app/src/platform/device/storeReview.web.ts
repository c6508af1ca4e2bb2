import { logAnalytics } from "../vendors/analyticsLog"

export const canReview = async () => true

/** A page has no store to be rated in. */
export const requestReview = async () => logAnalytics("Store review requested")
