import type { ReactNode } from "react"

import { Loaded, type Reading } from "@/design/Loaded"

import { EmptyListExplorer } from "../EmptyListExplorer"

export interface LoadedTextProps<Item> {
  /** Its data is null when nothing has been written. */
  reading: Reading & { data?: Item | null }
  /** Says that nothing has been written. */
  empty?: ReactNode
  children: (item: Item) => ReactNode
}

/** Something to read, or what stands in its place until it is there. */
export const LoadedText = <Item,>({
  reading,
  empty = <EmptyListExplorer style={{ padding: 24 }} />,
  children,
}: LoadedTextProps<Item>) =>
  reading.data ? children(reading.data) : <Loaded reading={reading}>{empty}</Loaded>
