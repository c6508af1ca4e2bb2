/*
 * A button that opens the info screen, passing it the whole `info`, whose title also serves as the
 * button's label for screen readers.
 */
import type { ImageSource } from "@/design/Image"
import { MoreInfo } from "@/design/MoreInfo"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

export interface TrackerInfo {
  title: string
  content: string
  cover?: ImageSource
}

/** Opens the explanation of a tracker. */
export const InfoButton = ({ info }: { info: TrackerInfo }) => (
  <MoreInfo
    accessibilityLabel={info.title}
    onPress={() => navigate(COMMON_SCREEN_STACK.INFO_SCREEN, info)}
  />
)
