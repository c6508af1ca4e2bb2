import { useEffect, useState } from "react"

import type { Kid } from "@/domain/user"
import { useSelectCurrentChildren } from "@/store/slices/user"

/**
 * The child that a screen is about: the one its parameters name, else the first. Found once, so
 * that title, limits and what is saved agree; nothing for a user without children. A screen that is
 * open can be asked for another child, by a notification for example: `params` are new then.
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
    /** With what has been changed about the child since. */
    child: childList.find(({ id }) => id === child?.id) ?? child,
    childList,
    selectChild,
  }
}
