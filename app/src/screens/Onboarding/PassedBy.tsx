import { useEffect, useState } from "react"

import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import type { CustomScreenProps } from "./customScreen"

/** In place of a screen that has nothing to show to this user. */
export const PassedBy = ({ onNext }: Pick<CustomScreenProps, "onNext">) => {
  const [hasFailed, setHasFailed] = useState(false)
  const goOn = async () => {
    setHasFailed(false)
    setHasFailed(!(await onNext()))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is passed by once
  useEffect(() => void goOn(), [])
  return <LoaderWithStatusComponent isError={hasFailed} onRetry={goOn} />
}
