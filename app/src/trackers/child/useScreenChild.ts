import { useEffect, useState } from "react"

import type { Kid } from "@/domain/user"
import { useSelectCurrentChildren } from "@/store/slices/user"

/**
 * Returns the child that a screen is about: the one in its parameters, or else the first. Undefined
 * for a user without children. Pass the route's `params`, which are new when the open screen is
 * asked for another child, for example by a notification.
 */
export const useScreenChild = (childId?: number, params?: object) => {
  const childList = useSelectCurrentChildren()
  const [chosen, selectChild] = useState<Kid | undefined>(
    () => childList.find(({ id }) => id === childId) ?? childList.at(0),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the user chooses later stays
  useEffect(() => {
    const asked = childList.find(({ id }) => id === childId)
    if (asked) selectChild(asked)
  }, [params])
  const child = chosen ?? childList.at(0)
  return {
    /** Includes later changes of the child. */
    child: childList.find(({ id }) => id === child?.id) ?? child,
    childList,
    selectChild,
  }
}
