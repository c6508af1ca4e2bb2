/*
 * Shows one format below a plain bar, without tabs. It passes neither a filter nor a frame, so the
 * tab shows the whole format and its list adds no padding for a header.
 */
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { Stack } from "@/design/Stack"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"

import { FilteredExplorerTab } from "./FilteredExplorerTab"

/** Everything to read, to listen to or to watch. */
const FormatScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "EXPLORER.MEDIUM" })
  const { top } = useSafeAreaInsets()
  // Chooses both the tab and the title: "read" looks up the text READ.
  const { format = "read" } = useScreenParams(COMMON_SCREEN_STACK.FORMAT_SCREEN)
  return (
    <Stack grow gap={16} paddingTop={top + 24}>
      <NavBar title={t(format.toUpperCase())} containerStyle={{ marginHorizontal: 16 }} />
      <FilteredExplorerTab tab={format} />
    </Stack>
  )
}

export default FormatScreen
