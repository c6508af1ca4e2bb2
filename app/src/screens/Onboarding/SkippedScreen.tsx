import { type ComponentType, useEffect, useState } from "react"

import { useDisableBackButton } from "../shared/backButton"
import { LoaderWithStatusComponent } from "../shared/LoaderWithStatusComponent"
import type { CustomScreenProps } from "./customScreen"

/** Continues at once. For screens that have nothing to show to this user. */
export const SkippedScreen = ({ onNext }: Pick<CustomScreenProps, "onNext">) => {
  const [hasFailed, setHasFailed] = useState(false)
  const goOn = async () => {
    setHasFailed(false)
    setHasFailed(!(await onNext()))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is passed by once
  useEffect(() => void goOn(), [])
  return <LoaderWithStatusComponent isError={hasFailed} onRetry={goOn} />
}

/** For screens that store something. If the step after it fails, only that step is tried again. */
export const once = (Screen: ComponentType<CustomScreenProps>) => (props: CustomScreenProps) => {
  const [isDone, setIsDone] = useState(false)
  useDisableBackButton()
  const finish = async () => {
    setIsDone(true)
    return true
  }
  return isDone ? <SkippedScreen {...props} /> : <Screen {...props} onNext={finish} />
}
