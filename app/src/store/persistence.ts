import { createAction, type Reducer, type Store } from "@reduxjs/toolkit"

import { onAppStateChange } from "@/platform/device/appState"
import { captureException } from "@/platform/vendors/crashReporting"

import type { StoredState } from "./migrations"
import { writeSessionToken } from "./sessionToken"
import type { RootState } from "./store"
import { readStoredState, storeConfig, writeStoredState } from "./storedState"

const WRITE_INTERVAL = 1000

/** Sent once at each start, when the stored state has been read or there was none. */
export const rehydrate = createAction<StoredState>("persist/REHYDRATE")

/** Replaces the initial state of each key by what was stored. */
export const withRestoring =
  <State extends object>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    reducer(state && rehydrate.match(action) ? { ...state, ...action.payload } : state, action)

export interface PersistedStore {
  /** Whether the stored state is restored. */
  isBootstrapped: () => boolean
  /** Calls the listener when it is. Returns a function that unsubscribes. */
  subscribe: (listener: () => void) => () => void
  /** Resolves when the stored state is restored. */
  restored: Promise<void>
  /** Saves at once what hasn't been saved yet. */
  flush: () => Promise<void>
}

/**
 * Restores the store, then saves it after changes: at most once a second, and when the app is left.
 */
export const persist = (store: Store<RootState>): PersistedStore => {
  const listeners = new Set<() => void>()
  let isBootstrapped = false
  let saved: RootState | undefined
  let timer: ReturnType<typeof setTimeout> | undefined

  const hasChanged = () => {
    const state = store.getState()
    return storeConfig.whitelist.some(key => state[key] !== saved?.[key])
  }

  const flush = async () => {
    clearTimeout(timer)
    timer = undefined
    if (!isBootstrapped || !hasChanged()) return
    saved = store.getState()
    await writeStoredState(saved).catch(captureException)
  }

  const save = () => {
    writeSessionToken(store.getState().auth.token)
    if (!timer && hasChanged()) timer = setTimeout(flush, WRITE_INTERVAL)
  }

  const restore = async () => {
    const state = await readStoredState()
    try {
      store.dispatch(rehydrate(state))
    } catch (error) {
      captureException(error)
      store.dispatch(rehydrate({}))
    }
    isBootstrapped = true
    save()
    store.subscribe(save)
    onAppStateChange(state => {
      if (state !== "active") flush()
    })
    for (const listener of listeners) listener()
  }

  return {
    restored: restore(),
    isBootstrapped: () => isBootstrapped,
    subscribe: listener => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    flush,
  }
}
