import type { ComponentType } from "react"

import type { Kid } from "@/domain/user"

import { PlaceholderWidget } from "./card/PlaceholderWidget"
import type { Tool, ToolSource } from "./toolRegistry"

export interface ToolCardProps<Data> {
  child?: Kid
  /** Absent while the tool isn't in use: the card is an example. */
  data?: Data
  /** Given with an example, which the user can close. */
  onDismiss?: () => void
}

interface Definition<Data> {
  /**
   * A hook that gives what the card shows: undefined when there is nothing recent, null while a
   * request of the tool's own is under way.
   */
  useData: (source: ToolSource) => Data | null | undefined
  Card: ComponentType<ToolCardProps<Data>>
}

export const createTool = <Data,>({ useData, Card }: Definition<Data>): Tool => ({
  useCard: source => {
    const data = useData(source)
    return {
      isActive: data !== undefined,
      draw: onDismiss =>
        data === null ? (
          <PlaceholderWidget />
        ) : (
          <Card child={source.child} data={data} onDismiss={onDismiss} />
        ),
    }
  },
})
