import { useState } from "react"

import { type ModalOrigin, NoChildModal } from "@/trackers/child/NoChildModal"

/** For what needs a child: who has none is offered to add one, in the alert that comes along. */
export const useWithChild = <Child,>(origin: ModalOrigin, child: Child | undefined) => {
  const [isMissing, setIsMissing] = useState(false)
  return {
    withChild: (act: (child: Child) => void) => () => (child ? act(child) : setIsMissing(true)),
    noChildAlert: (
      <NoChildModal origin={isMissing ? origin : undefined} close={() => setIsMissing(false)} />
    ),
  }
}
