import { Stack } from "@/design/Stack"

import { unfilteredRowWidgets } from "./rowWidgets"
import type { ToolId } from "./toolIds"

/** Tools as lines, one below the other. */
export const ToolRows = ({ ids, childId }: { ids: readonly ToolId[]; childId?: number }) => (
  <Stack gap={8}>
    {ids.map(id => {
      const Row = unfilteredRowWidgets[id]
      return <Row key={id} childId={childId} />
    })}
  </Stack>
)
