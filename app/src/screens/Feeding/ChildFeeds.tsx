import { useChildFeedList } from "@/api/childFeeding"
import { Stack } from "@/design/Stack"
import type { Kid } from "@/domain/user"

import { ToolRow } from "../Tools/ToolRow"
import { CurrentFeedCard } from "./CurrentFeedCard"
import { FEED_TOOL } from "./register"

/** The home's card of the current or last feed. It opens the feeding journal. */
const ChildFeeds = ({ child }: { child: Kid }) => (
  <Stack gap={8}>
    <CurrentFeedCard child={child} entries={useChildFeedList(child).data} goBackToHomeTool />
    <ToolRow tool={FEED_TOOL} childId={child.id} accent="mandarin" />
  </Stack>
)

export default ChildFeeds
