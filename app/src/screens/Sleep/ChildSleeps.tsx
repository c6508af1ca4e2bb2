import { Stack } from "@/design/Stack"
import type { Kid } from "@/domain/user"

import { ToolRow } from "../Tools/ToolRow"
import { CurrentSleepCard } from "./CurrentSleepCard"
import { SLEEP_TOOL } from "./register"

/** The home's card of the current sleep. It opens the sleep tracker. */
const ChildSleeps = ({ child }: { child: Kid }) => (
  <Stack gap={8}>
    <CurrentSleepCard child={child} goBackToHomeTool />
    <ToolRow tool={SLEEP_TOOL} childId={child.id} accent="mandarin" />
  </Stack>
)

export default ChildSleeps
