import { useState } from "react"

import type { Tool } from "@/navigation/toolRegistry"
import { NoChildModal } from "@/trackers/child/NoChildModal"

/** For what needs a child: who has none is offered to add one, in the alert that comes along. */
export const useWithChild = <Child,>(tool: Tool, child: Child | undefined) => {
  const [isMissing, setIsMissing] = useState(false)
  return {
    withChild: (act: (child: Child) => void) => () => (child ? act(child) : setIsMissing(true)),
    noChildAlert: (
      <NoChildModal tool={isMissing ? tool : undefined} close={() => setIsMissing(false)} />
    ),
  }
}
