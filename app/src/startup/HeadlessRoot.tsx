/*
 * Wraps the splash root in a Suspense boundary that shows nothing while it waits.
 */
import { Suspense } from "react"

import { SplashRoot } from "./SplashRoot"

export const HeadlessRoot = () => (
  <Suspense fallback={null}>
    <SplashRoot />
  </Suspense>
)
