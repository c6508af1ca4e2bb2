import { useState } from "react"

import type { Tool } from "@/navigation/toolRegistry"
import { NoChildModal } from "@/trackers/child/NoChildModal"

/**
 * Opens something that needs a child. Users without one are invited to add it, by the alert that is
 * returned.
 */
export const useWithChild = <Child,>(tool: Tool, child: Child | undefined) => {
  const [isMissing, setIsMissing] = useState(false)
  return {
    withChild: (act: (child: Child) => void) => () => (child ? act(child) : setIsMissing(true)),
    noChildAlert: (
      <NoChildModal tool={isMissing ? tool : undefined} close={() => setIsMissing(false)} />
    ),
  }
}
