import { type PropsWithChildren, Suspense, useEffect, useState } from "react"

import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"

const CALM_TIME = 300

/** Most screens are there before anybody needs to be told to wait. */
export const ScreenWaiting = () => {
  const [isLong, setIsLong] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setIsLong, CALM_TIME, true)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Stack color="secondary" grow align="center" justify="center">
      {isLong && <Loader size="lg" />}
    </Stack>
  )
}

export const ScreenSuspense = ({ children }: PropsWithChildren) => (
  <Suspense fallback={<ScreenWaiting />}>{children}</Suspense>
)
