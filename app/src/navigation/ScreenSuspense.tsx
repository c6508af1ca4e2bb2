import { type PropsWithChildren, Suspense, useEffect, useState } from "react"

import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"

const CALM_TIME = 300

/** Most screens are there before anybody needs to be told to wait. */
export const Calm = ({ children }: PropsWithChildren) => {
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
  <Calm>
    <Loader size="lg" style={{ flex: 1 }} />
  </Calm>
)

/** For what a screen itself loads while it is drawn. */
export const ScreenSuspense = ({ children }: PropsWithChildren) => (
  <Suspense fallback={<ScreenWaiting />}>{children}</Suspense>
)
