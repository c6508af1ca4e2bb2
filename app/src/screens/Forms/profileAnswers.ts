import { MARITAL_STATUS, USER_SEX } from "@/domain/locale"

/** The fields of the user's profile that answers can change. */
export const userAnswersKeys = ["sex", "maritalStatus", "source", "paid", "intent"]

export const ANSWERS_SEX = USER_SEX
export const ANSWERS_MARITAL_STATUS = MARITAL_STATUS

/** How the user heard of the app. */
export const ANSWERS_SOURCE = {
  INSTAGRAM: "follower_instagram",
  PAID: "paid",
  STORE_DISCOVERY: "store_discovery",
  FAMILY_AND_FRIENDS: "family_and_friends",
  DOCTOR: "healthcare_pro",
  SEO: "SEO",
  TV: "TV",
  PODCAST: "podcast",
  OTHER: "other",
  UNKNOWN: "unknown",
} as const

/** Where the user saw an advertisement for the app. */
export const ANSWER_PAID_ORIGIN = {
  FACEBOOK: "facebook",
  INSTAGRAM: "instagram",
  GOOGLE: "google",
  YOUTUBE: "youtube",
  TIKTOK: "tiktok",
  PINTEREST: "pinterest",
  OTHER: "other",
  UNKNOWN: "unknown",
} as const
