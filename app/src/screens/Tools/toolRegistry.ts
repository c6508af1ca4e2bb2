import type { ReactElement } from "react"

import type { ChildTools, FamilyTools } from "@/api/homeTools"
import type { Kid } from "@/domain/user"

import type { ToolId } from "./toolIds"

/** What the tools tab has read, for the child that is chosen there. */
export interface ToolSource {
  child?: Kid
  lists: Partial<ChildTools>
  family: Partial<FamilyTools>
}

export interface Tool {
  /** Called as a hook on every drawing of the tab. */
  useCard: (source: ToolSource) => {
    /** Whether it is in use: there is something recent to show. */
    isActive: boolean
    /** An unused tool shows an example, which `onDismiss` takes away. */
    draw: (onDismiss?: () => void) => ReactElement
  }
}

type LoadTool = () => Promise<{ default: Tool }>

const loaders = new Map<ToolId, LoadTool>()
const tools = new Map<ToolId, Tool>()

/**
 * Tells how a tool looks on the tools tab. Its file's default export is made by `createTool`.
 *
 *   registerTool("child-diaper", () => import("./diaperTool"))
 */
export const registerTool = (id: ToolId, load: LoadTool) => {
  loaders.set(id, load)
}

/** Loads all tools at once: the tab draws them together. */
export const loadTools = async () => {
  await Promise.all(
    [...loaders].map(async ([id, load]) => {
      if (!tools.has(id)) tools.set(id, (await load()).default)
    }),
  )
}

export const getTool = (id: ToolId) => tools.get(id)
