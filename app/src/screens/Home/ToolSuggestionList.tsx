import { Stack } from "@/design/Stack"
import { getJournals } from "@/navigation/toolRegistry"
import { openTool } from "@/trackers/openTool"

import { ToolSuggestion } from "../shared/ToolSuggestion"

const GAP = 8

/** The tools that hold a child's entries. Before its birth they only show what there will be. */
export const ToolSuggestionList = ({ childId }: { childId?: number }) => (
  <Stack.Scroll
    horizontal
    showsHorizontalScrollIndicator={false}
    decelerationRate="fast"
    snapToInterval={ToolSuggestion.width + GAP}
    gap={GAP}
    style={{ flexGrow: 0, marginHorizontal: -16 }}
    contentContainerStyle={{ paddingHorizontal: 16 }}
  >
    {getJournals().map(({ tool }) => (
      <ToolSuggestion
        key={tool.id}
        tool={tool}
        disabled={!childId}
        onPress={() => openTool(tool.screen, { childId })}
      />
    ))}
  </Stack.Scroll>
)
