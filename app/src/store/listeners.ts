/*
 * Creates the listener middleware and a typed way to register listeners; an error in one is logged
 * in development only.
 */
import { createListenerMiddleware } from "@reduxjs/toolkit"

import type { AppDispatch, RootState } from "./store"

/** Runs the listeners that start-up registers. */
export const listenerMiddleware = createListenerMiddleware({
  onError: error => {
    if (__DEV__) console.warn("A store listener failed", error)
  },
})

export const startListening = listenerMiddleware.startListening.withTypes<RootState, AppDispatch>()
