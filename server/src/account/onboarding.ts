/** Marks an account whose owner has been through the first questions. */
export const ONBOARDED = "onboarding-v2"
