import { openAddress } from "@/platform/page/linking"
import { BuildEnv } from "@/platform/start/buildEnv"

/** The partner's own service takes the bookings. */
export const openNuvo = (isFromChat: boolean) =>
  void openAddress(isFromChat ? BuildEnv.NUVO_CHAT_URL : BuildEnv.NUVO_THEMATIC_URL)
