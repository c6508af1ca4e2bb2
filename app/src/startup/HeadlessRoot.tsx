import { Suspense } from "react"

import { SplashRoot } from "./SplashRoot"
import { startTexts } from "./startTexts"
import { startStoreListeners } from "./storeListeners"

// The listeners also have to hear of the state that comes back from the device.
startStoreListeners()
void startTexts()

export const HeadlessRoot = () => (
  <Suspense fallback={null}>
    <SplashRoot />
  </Suspense>
)
