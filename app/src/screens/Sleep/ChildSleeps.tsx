import { Stack } from "@/design/Stack"
import type { Kid } from "@/domain/user"

import { unfilteredRowWidgets } from "../Tools/rowWidgets"
import { CurrentSleepCard } from "./CurrentSleepCard"

const SleepRow = unfilteredRowWidgets["child-sleep"]

/** On the home: the sleep in progress, and the way to the sleep tracker. */
const ChildSleeps = ({ child }: { child: Kid }) => (
  <Stack gap={8}>
    <CurrentSleepCard child={child} goBackToHomeTool />
    <SleepRow childId={child.id} accent="mandarin" />
  </Stack>
)

export default ChildSleeps
