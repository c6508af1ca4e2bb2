import { Stack } from "@/design/Stack"
import type { Tool } from "@/navigation/toolRegistry"

import { ToolRow } from "./ToolRow"

/** Tools as lines, one below the other. */
export const ToolRows = ({ tools, childId }: { tools: readonly Tool[]; childId?: number }) => (
  <Stack gap={8}>
    {tools.map(tool => (
      <ToolRow key={tool.id} tool={tool} childId={childId} />
    ))}
  </Stack>
)
