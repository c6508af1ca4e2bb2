import { type PropsWithChildren, Suspense, useEffect, useState } from "react"

import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"

const CALM_TIME = 300

/** Shows its children after a short while only, as most screens load faster. */
export const AfterDelay = ({ children }: PropsWithChildren) => {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsLong, CALM_TIME, true)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Stack color="secondary" grow>
      {isLong && children}
    </Stack>
  )
}

export const ScreenWaiting = () => (
  <AfterDelay>
    <Loader size="lg" style={{ flex: 1 }} />
  </AfterDelay>
)

/** A suspense boundary for what a screen loads while it renders. */
export const ScreenSuspense = ({ children }: PropsWithChildren) => (
  <Suspense fallback={<ScreenWaiting />}>{children}</Suspense>
)
