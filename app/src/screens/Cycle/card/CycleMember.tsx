import { useEffect } from "react"

import { useMainFertilityCardVisible } from "../cycleState"

/** Tells the home whether the cycle is a member of the family. */
const CycleMember = ({ onChange }: { onChange: (isMember: boolean) => void }) => {
  const isMember = useMainFertilityCardVisible()
  useEffect(() => onChange(isMember), [isMember, onChange])
  return null
}

export default CycleMember
