import type { Kid } from "@/domain/user"

import { createChildScreen } from "../child/createChildScreen"
import { replaceByTool } from "../openTool"
import type { Tracker, TrackerEntry } from "../tracker"
import { TrackerRedirection } from "./TrackerRedirection"

/** A screen that reads a child's entries and makes way for the one that adds to them. */
export const createTrackerRedirection = <Entry extends TrackerEntry>(
  { origin, useList }: Pick<Tracker<Entry>, "origin" | "useList">,
  addScreen: string,
  getParams: (child: Kid, entries: readonly Entry[]) => object,
) =>
  createChildScreen(origin, ({ child }) => {
    const { data, isLoading } = useList(child)
    return (
      <TrackerRedirection
        isReady={!isLoading}
        redirect={() => replaceByTool(addScreen, getParams(child, data))}
      />
    )
  })
