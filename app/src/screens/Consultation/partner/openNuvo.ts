import { openAddress } from "@/platform/page/linking"
import { BuildEnv } from "@/platform/start/buildEnv"

/** Opens the partner's website, where appointments are booked. */
export const openNuvo = (isFromChat: boolean) =>
  void openAddress(isFromChat ? BuildEnv.NUVO_CHAT_URL : BuildEnv.NUVO_THEMATIC_URL)
