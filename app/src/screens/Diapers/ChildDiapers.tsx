import type { Kid } from "@/domain/user"

import { ToolRow } from "../Tools/ToolRow"
import { DIAPER_TOOL } from "./register"

/** The home's link to a child's diapers. */
const ChildDiapers = ({ child }: { child: Kid }) => (
  <ToolRow tool={DIAPER_TOOL} childId={child.id} accent="mandarin" />
)

export default ChildDiapers
