import { createListenerMiddleware } from "@reduxjs/toolkit"

import type { AppDispatch, RootState } from "./store"

/** Start-up registers here what keeps the world outside in step with the store. */
export const listenerMiddleware = createListenerMiddleware({
  onError: error => {
    if (__DEV__) console.warn("A store listener failed", error)
  },
})

export const startListening = listenerMiddleware.startListening.withTypes<RootState, AppDispatch>()
