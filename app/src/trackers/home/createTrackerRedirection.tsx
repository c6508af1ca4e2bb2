import type { Kid } from "@/domain/user"
import type { ParamsOf, ToolRoute } from "@/navigation/routeParams"

import { createChildScreen } from "../child/createChildScreen"
import { replaceByTool } from "../openTool"
import type { Tracker, TrackerEntry } from "../tracker"
import { TrackerRedirection } from "./TrackerRedirection"

/**
 * Creates a screen that loads a child's entries, then opens the one that adds to them in its place.
 */
export const createTrackerRedirection = <Entry extends TrackerEntry, Name extends ToolRoute>(
  { tool, useList }: Pick<Tracker<Entry>, "tool" | "useList">,
  addScreen: Name,
  getParams: (child: Kid, entries: readonly Entry[]) => ParamsOf<Name>,
) =>
  createChildScreen(tool, ({ child }) => {
    const { data, isLoading } = useList(child)
    return (
      <TrackerRedirection
        isReady={!isLoading}
        redirect={() => replaceByTool(addScreen, getParams(child, data))}
      />
    )
  })
