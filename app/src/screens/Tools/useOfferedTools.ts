import { hasScreen } from "@/navigation/screenRegistry"
import { useIsUserMale } from "@/store/slices/user"

import { TOOL_SCREENS, type ToolId, ToolUser } from "./toolIds"

/** Those of the tools that can be opened, and are for this user. */
export const useOfferedTools = (ids: readonly ToolId[]) => {
  const isMale = useIsUserMale()
  return ids.filter(id => hasScreen(TOOL_SCREENS[id]) && !(isMale && id === ToolUser.Fertility))
}
