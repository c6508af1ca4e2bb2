import { DEVICE_CONSTANTS } from "@/design/tokens"

/** The space at both sides of a slide's content. */
export const SLIDE_MARGIN = 16

/** The space below a header, smaller on low screens. */
export const BELOW_HEADER = Math.min(128, Math.round(DEVICE_CONSTANTS.WINDOW_HEIGHT * 0.12))
