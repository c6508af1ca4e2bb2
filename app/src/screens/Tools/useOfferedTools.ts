import { getToolsOfTab, type ToolTab } from "@/navigation/toolRegistry"
import { useIsAfterLoss, useIsUserMale } from "@/store/slices/user"

/** The tools of some tabs that are for this user. */
export const useOfferedTools = (tabs: readonly ToolTab[]) => {
  const isMale = useIsUserMale()
  return tabs.flatMap(getToolsOfTab).filter(({ isForWomen }) => !(isMale && isForWomen))
}

/** Those of them that the tools tab shows. */
export const useCurrentTools = (tabs: readonly ToolTab[]) => {
  const isPast = useIsAfterLoss()
  return useOfferedTools(tabs).filter(({ afterLoss }) => !(isPast && afterLoss === "hidden"))
}
