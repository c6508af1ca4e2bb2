/*
 * Shows a row of chips, "all" followed by one for each tool tab, and below it the tools of the
 * selected chip. The state holds only positions in that row; the id and the tools are derived from
 * it at each render. The id is also the key of SlideIn, so another chip mounts it afresh with a
 * new direction.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { SlideIn } from "@/content/explorer/SlideIn"
import { NavBar } from "@/design/bars/NavBar"
import { ChipList } from "@/design/ChipList"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"

import { ToolRows } from "./ToolRows"
import { useOfferedTools } from "./useOfferedTools"
import { useToolTabs } from "./useToolTabs"

/** Lists every tool, including those that the user has dismissed. */
const AllToolsScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.ALL" })
  const { top } = useSafeAreaInsets()
  const paddingBottom = useMarginBottom(16)
  const tabs = useToolTabs("TOOLS.ALL.CHIP_LIST")
  const chips = [{ id: "all" as const, label: t("CHIP_LIST.ALL") }, ...tabs]
  // Both positions change together, so the direction fits the selection: going from chip 3 to chip
  // 1 gives the sign of -2, which is -1, and the first render gives 0.
  const [{ at, cameFrom }, setPlace] = useState({ at: 0, cameFrom: 0 })
  const { id } = chips[at]
  // "all" is not a tab itself, so it is replaced by the ids of all the tabs.
  const tools = useOfferedTools(id === "all" ? tabs.map(tab => tab.id) : [id])

  return (
    <Stack.Scroll grow padding={16} gap={24} paddingTop={top + 16} paddingBottom={paddingBottom}>
      <NavBar title={t("NAVBAR.TITLE")} />
      <ChipList
        data={chips.map(chip => ({ id: chip.id, label: chip.label }))}
        selectedItemId={id}
        onSelectedChange={(_, index) => setPlace({ at: index, cameFrom: at })}
        style={{ marginHorizontal: -16 }}
        contentContainerStyle={{ paddingHorizontal: 16 }}
      />
      <SlideIn key={id} from={Math.sign(at - cameFrom)}>
        <ToolRows tools={tools} />
      </SlideIn>
    </Stack.Scroll>
  )
}

export default AllToolsScreen
