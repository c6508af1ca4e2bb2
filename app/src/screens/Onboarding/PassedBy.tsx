import { type ComponentType, useEffect, useState } from "react"

import { useDisableBackButton } from "../shared/backButton"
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

/** For a screen that stores something: when what follows fails, that is tried again, not the storing. */
export const once = (Screen: ComponentType<CustomScreenProps>) => (props: CustomScreenProps) => {
  const [isDone, setIsDone] = useState(false)
  useDisableBackButton()
  const finish = async () => {
    setIsDone(true)
    return true
  }
  return isDone ? <PassedBy {...props} /> : <Screen {...props} onNext={finish} />
}
