import type { Kid } from "@/domain/user"

import { unfilteredRowWidgets } from "../Tools/rowWidgets"

const DiaperRow = unfilteredRowWidgets["child-diaper"]

/** On the home: the way to the child's diapers. */
const ChildDiapers = ({ child }: { child: Kid }) => (
  <DiaperRow childId={child.id} accent="mandarin" />
)

export default ChildDiapers
