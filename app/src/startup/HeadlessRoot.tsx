import { Suspense } from "react"

import { SplashRoot } from "./SplashRoot"
import { startTexts } from "./startTexts"

void startTexts()

export const HeadlessRoot = () => (
  <Suspense fallback={null}>
    <SplashRoot />
  </Suspense>
)
