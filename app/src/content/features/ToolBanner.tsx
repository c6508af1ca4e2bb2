import { Suspense } from "react"

import type { AccentName } from "@/design/tokens"

import { getToolRow } from "./registry"

/** The tools by the names that editors know. */
const TOOLS: Record<string, string> = {
  sleep: "child-sleep",
  feeding: "child-feed",
  diversification: "child-diversification",
  "child-weight": "child-growth",
  "child-height": "child-growth",
  diapers: "child-diaper",
  calendar: "child-calendar",
  childCalendar: "child-calendar",
  rdv: "child-calendar",
  pregnancyCalendar: "user-calendar",
  todo: "misc-todo-list",
  cycle: "user-fertility",
  "adult-weight": "user-weight",
  contractions: "user-contraction",
  belly: "user-belly-images",
}

const findRow = (type?: string | null) =>
  type && Object.hasOwn(TOOLS, type) ? getToolRow(TOOLS[type]) : undefined

export const hasTool = (type?: string | null) => !!findRow(type)

interface ToolBannerProps {
  type?: string | null
  accent?: AccentName
}

/** Leads to one of the app's tools. */
export const ToolBanner = ({ type, accent }: ToolBannerProps) => {
  const Row = findRow(type)
  return <Suspense fallback={null}>{Row && <Row accent={accent} />}</Suspense>
}
