import type { Kid } from "@/domain/user"
import type { ParamsOf, ToolRoute } from "@/navigation/routeParams"

import { createChildScreen } from "../child/createChildScreen"
import { replaceByTool } from "../openTool"
import type { Tracker, TrackerEntry } from "../tracker"
import { TrackerRedirection } from "./TrackerRedirection"

/** A screen that reads a child's entries and makes way for the one that adds to them. */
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
