/*
 * Hands a tip to the shared voice control and logs each press with the fields that describeTip
 * takes from it.
 */
import { logListenToContent } from "@/analytics/contentEvents"
import type { FertiTip } from "@/api/content/fertiTips"
import { ItemVoice } from "@/content/reading/ItemVoice"

import { describeTip } from "./useTrackFertiTip"

export const FertiTipVoice = ({ tip }: { tip: FertiTip }) => (
  <ItemVoice
    item={tip}
    onPress={() => void logListenToContent({ content_type: "FertiTip", ...describeTip(tip) })}
  />
)
