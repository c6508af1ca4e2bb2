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

/** What the tools tab has read, for the child that is chosen there. */
export interface ToolSource {
  child?: Kid
  lists: ToolLists
  /** Whether one of the tool's dates in `lists` is recent. */
  isInUse: boolean
}

export interface ToolCard {
  /** Called as a hook on every drawing of the tab. */
  useCard: (source: ToolSource) => {
    /** Whether it is in use: there is something recent to show. */
    isActive: boolean
    /** An unused tool shows an example, which `onDismiss` takes away. */
    draw: (onDismiss?: () => void) => ReactElement
  }
}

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
