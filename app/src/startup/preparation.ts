import { useSyncExternalStore } from "react"

import { getQueryClient } from "@/api/http/queryClient"
import { captureException } from "@/platform/vendors/crashReporting"
import { analyticsCreators } from "@/store/slices/analytics"
import { createPersistStore, store } from "@/store/store"

import { bootstrap } from "./bootstrap"
import { whenRemoteConfigIsReady } from "./remoteConfigReady"
import { restoreSession } from "./restoreSession"

const BOOTSTRAP_LIMIT = 500

const wait = (milliseconds: number) => new Promise(done => setTimeout(done, milliseconds))

const whenBootstrapped = () => {
  const started = bootstrap(attribution =>
    store.dispatch(analyticsCreators.setFbMetadatas(attribution)),
  )
  return Promise.race([started.catch(() => {}), wait(BOOTSTRAP_LIMIT)])
}

const hasLanguage = () => {
  const { appState, localization } = store.getState()
  return appState.i18nLocale === localization.locale
}

const whenLanguageIsApplied = () =>
  new Promise<void>(done => {
    if (hasLanguage()) return done()
    const stop = store.subscribe(() => {
      if (!hasLanguage()) return
      stop()
      done()
    })
  })

let isPrepared = false
let preparation: Promise<void> | undefined

/**
 * Resolves when everything that the first screen needs is loaded: stored state, session, settings,
 * language.
 */
export const prepare = () => {
  preparation ??= (async () => {
    getQueryClient(store)
    const others = [whenBootstrapped(), whenRemoteConfigIsReady()]
    await createPersistStore().restored
    await Promise.all([
      ...others,
      // No failure here may leave the user with an empty screen.
      restoreSession().catch(captureException),
      whenLanguageIsApplied(),
    ])
    isPrepared = true
  })()
  return preparation
}

const subscribe = (listener: () => void) => {
  void prepare().then(listener)
  return () => {}
}

/** Stays true once it is: a later change of language leaves the screens mounted. */
export const useIsPrepared = () => useSyncExternalStore(subscribe, () => isPrepared)
