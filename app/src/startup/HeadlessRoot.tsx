import { Suspense } from "react"

import { installRemoteConfig } from "@/store/remoteConfig"
import { store } from "@/store/store"

import { SplashRoot } from "./SplashRoot"
import { startTexts } from "./startTexts"
import { startStoreListeners } from "./storeListeners"

// The listeners also have to hear of the state that comes back from the device.
startStoreListeners()
void installRemoteConfig(store)
void startTexts()

export const HeadlessRoot = () => (
  <Suspense fallback={null}>
    <SplashRoot />
  </Suspense>
)
