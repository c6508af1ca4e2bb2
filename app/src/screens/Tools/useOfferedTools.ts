import { getToolsOfTab, type ToolTab } from "@/navigation/toolRegistry"
import { useIsUserMale } from "@/store/slices/user"

/** The tools of some tabs that are for this user. */
export const useOfferedTools = (tabs: readonly ToolTab[]) => {
  const isMale = useIsUserMale()
  return tabs.flatMap(getToolsOfTab).filter(({ isForWomen }) => !(isMale && isForWomen))
}
