import { PAGE_ORIGIN } from "../page/pageOrigin"

const address = (value: string) => (value.startsWith("/") ? PAGE_ORIGIN + value : value)

const list = (value: string) => value.split(",").map(item => item.trim())

// Expo only replaces names that are written in full.
const SERVICES = {
  API_URL: address(process.env.EXPO_PUBLIC_API_URL || "/main"),
  STRAPI_URL: address(process.env.EXPO_PUBLIC_STRAPI_URL || "/scenarios"),
  PAYLOAD_URL: address(process.env.EXPO_PUBLIC_PAYLOAD_URL || "/content"),
  SEARCH_URL: address(process.env.EXPO_PUBLIC_SEARCH_URL || "/search"),
  NEST_SOCKET_URL: address(process.env.EXPO_PUBLIC_NEST_SOCKET_URL || "/chat"),
  /** Prefix of the files of the 3D baby and the week pictures; the file name is appended. */
  S3_BABY: address(process.env.EXPO_PUBLIC_S3_BABY || "/files/content/pictures/"),
  /** The hosts of protected pictures and files: only they are shown the access token. */
  MEDIA_ORIGINS: list(process.env.EXPO_PUBLIC_MEDIA_ORIGINS || "/files").map(address),
}

const KEYS = {
  SEGMENT_WRITE_KEY: process.env.EXPO_PUBLIC_SEGMENT_WRITE_KEY || "",
  SENTRY_DSN: process.env.EXPO_PUBLIC_SENTRY_DSN || "",
  STRIPE_KEY: process.env.EXPO_PUBLIC_STRIPE_KEY || "",
  TOKBOX_KEY: process.env.EXPO_PUBLIC_TOKBOX_KEY || "",
  GOOGLE_WEB_CLIENT_ID: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || "",
  CUSTOMER_IO_KEY: process.env.EXPO_PUBLIC_CUSTOMER_IO_KEY || "",
  INTERCOM_KEY: process.env.EXPO_PUBLIC_INTERCOM_KEY || "",
  INTERCOM_APP_ID: process.env.EXPO_PUBLIC_INTERCOM_APP_ID || "",
}

const LINKS = {
  APP_SCHEME: "qelhub",
  DYNAMIC_LINK_HOST: process.env.EXPO_PUBLIC_DYNAMIC_LINK_HOST || "link.qel.example",
  SHORT_LINK_HOST: process.env.EXPO_PUBLIC_SHORT_LINK_HOST || "go.qel.example",
  WEB_SITE_HOST: process.env.EXPO_PUBLIC_WEB_SITE_HOST || "www.qel.example",
  SHORT_WEB_HOST: process.env.EXPO_PUBLIC_SHORT_WEB_HOST || "qel.example",
}

/** Adds to the partner's address where in the app it was opened. */
const nuvoAddress = (entry: string) =>
  `https://nuvo.example/?utm_source=qel&utm_medium=app&utm_campaign=${entry}&utm_term=${entry}` +
  `&utm_content=button&campaign=${entry}&adgroup=${entry}&creative=button`

const PAGES = {
  APP_STORE_URL: process.env.EXPO_PUBLIC_APP_STORE_URL || "https://www.qel.example/app",
  PLAY_STORE_URL: process.env.EXPO_PUBLIC_PLAY_STORE_URL || "https://www.qel.example/app",
  AD_PRIVACY_URL:
    process.env.EXPO_PUBLIC_AD_PRIVACY_URL || "https://business.safety.google/privacy/",
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || "support@qel.example",
  /** The help centre. Add a language for its pages. */
  SUPPORT_URL: address(process.env.EXPO_PUBLIC_SUPPORT_URL || "/demo/help"),
  /** The partner's teleconsultations, opened from the chat and from anywhere else. */
  NUVO_CHAT_URL: process.env.EXPO_PUBLIC_NUVO_CHAT_URL || nuvoAddress("chat"),
  NUVO_THEMATIC_URL: process.env.EXPO_PUBLIC_NUVO_THEMATIC_URL || nuvoAddress("thematic"),
  STAFF_EMAIL_DOMAIN: process.env.EXPO_PUBLIC_STAFF_EMAIL_DOMAIN || "qel.example",
  /** Add the name of a locale for its form. */
  FEEDBACK_FORMS_URL: process.env.EXPO_PUBLIC_FEEDBACK_FORMS_URL || "https://forms.qel.example/",
}

/** The settings fixed when the app is built. */
export const BuildEnv = {
  /** "PROD", "STAGING", or any other name for neither. */
  ENV: process.env.EXPO_PUBLIC_ENV || "LOCAL",
  /** The number of the script, which can be newer than the installed app. */
  DIST: process.env.EXPO_PUBLIC_DIST || "0",
  ...SERVICES,
  ...KEYS,
  ...LINKS,
  ...PAGES,
} as const
