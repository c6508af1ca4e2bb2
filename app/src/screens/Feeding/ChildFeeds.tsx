import { useChildFeedList } from "@/api/childFeeding"
import { Stack } from "@/design/Stack"
import type { Kid } from "@/domain/user"

import { unfilteredRowWidgets } from "../Tools/rowWidgets"
import { CurrentFeedCard } from "./CurrentFeedCard"

const FeedRow = unfilteredRowWidgets["child-feed"]

/** On the home: the feed in progress or the last one, and the way to the feeding journal. */
const ChildFeeds = ({ child }: { child: Kid }) => (
  <Stack gap={8}>
    <CurrentFeedCard child={child} entries={useChildFeedList(child).data} goBackToHomeTool />
    <FeedRow childId={child.id} accent="mandarin" />
  </Stack>
)

export default ChildFeeds
