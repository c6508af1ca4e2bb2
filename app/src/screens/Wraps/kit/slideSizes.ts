import { DEVICE_CONSTANTS } from "@/design/tokens"

/** Between a slide's content and its sides. */
export const SLIDE_MARGIN = 16

/** Between a header and what stands below it: less on a low screen. */
export const BELOW_HEADER = Math.min(128, Math.round(DEVICE_CONSTANTS.WINDOW_HEIGHT * 0.12))
