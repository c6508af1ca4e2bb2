import type { ComponentType, ReactElement } from "react"

import type { ToolLists } from "@/api/homeTools"
import type { Kid } from "@/domain/user"

import { PlaceholderWidget } from "./card/PlaceholderWidget"

declare module "@/navigation/toolRegistry" {
  interface ToolParts {
    /** On the tools tab; made by `createToolCard`. */
    card: ToolCard
  }
}

/** The data of the tools tab, for the selected child. */
export interface ToolSource {
  child?: Kid
  lists: ToolLists
  /** Whether one of the tool's dates in `lists` is recent. */
  isInUse: boolean
}

export interface ToolCard {
  /** A hook, called each time the tab renders. */
  useCard: (source: ToolSource) => {
    /** Whether the tool is in use, with something recent to show. */
    isActive: boolean
    /**
     * Renders the card. An unused tool gets `onDismiss`, and shows an example that can be
     * dismissed.
     */
    draw: (onDismiss?: () => void) => ReactElement
  }
}

export interface ToolCardProps<Data> {
  child?: Kid
  /** Undefined while the tool isn't in use: the card is then an example. */
  data?: Data
  /** Set for an example, to dismiss it. */
  onDismiss?: () => void
}

interface Definition<Data> {
  /**
   * A hook that returns the data of the card: undefined when there is nothing recent, null while a
   * request of the tool is running.
   */
  useData: (source: ToolSource) => Data | null | undefined
  Card: ComponentType<ToolCardProps<Data>>
}

export const createToolCard = <Data,>({ useData, Card }: Definition<Data>): ToolCard => ({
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
