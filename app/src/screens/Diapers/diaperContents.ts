/*
 * Keeps the look of each diaper content in one table, so that marks, legends and graphs which read
 * it agree on the colours.
 */
import type { DiaperContent } from "@/api/diapers"
import type { PictogramName } from "@/design/Pictogram/Pictogram"
import { colorTokens } from "@/design/tokens"

export const DIAPER_URINE_COLOR = colorTokens.primitives.straw
export const DIAPER_STOOL_COLOR = colorTokens.primitives.hazel

interface ContentLook {
  picture: PictogramName
  /** The name of its text in LEGEND. */
  text: "URINE" | "STOOL" | "BOTH"
  /**
   * A pair holds the colours of both contents, so a reader that needs a single colour must tell
   * the cases apart first.
   */
  color: string | readonly [string, string]
}

/** How each content is drawn and called. */
export const DIAPER_CONTENTS: Record<DiaperContent, ContentLook> = {
  urine: { picture: "Urine", text: "URINE", color: DIAPER_URINE_COLOR },
  stool: { picture: "Stool", text: "STOOL", color: DIAPER_STOOL_COLOR },
  both: {
    picture: "DiaperBoth",
    text: "BOTH",
    color: [DIAPER_URINE_COLOR, DIAPER_STOOL_COLOR],
  },
}
