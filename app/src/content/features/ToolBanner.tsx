/*
 * Finds a tool by the name that editors use and draws it with the row component from the registry.
 */
import { Suspense } from "react"

import type { AccentName } from "@/design/tokens"
import { getTools } from "@/navigation/toolRegistry"

import { getToolRow } from "./registry"

/**
 * One tool can go by several such names; a missing or empty name finds none.
 */
const findByEditorName = (name?: string | null) =>
  name ? getTools().find(({ editorNames }) => editorNames?.includes(name)) : undefined

export const hasTool = (type?: string | null) => !!findByEditorName(type)

interface ToolBannerProps {
  /** As editors name the tool. */
  type?: string | null
  accent?: AccentName
}

/** Leads to one of the app's tools. */
export const ToolBanner = ({ type, accent }: ToolBannerProps) => {
  const tool = findByEditorName(type)
  // Asked for while rendering, since the row is registered at run time; until then nothing is
  // drawn.
  const Row = getToolRow()
  return <Suspense fallback={null}>{tool && Row && <Row tool={tool} accent={accent} />}</Suspense>
}
