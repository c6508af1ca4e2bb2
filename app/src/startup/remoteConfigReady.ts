import { onReachabilityChange } from "@/platform/device/reachability"
import { bootstrapRemoteConfig, installRemoteConfig } from "@/store/slices/remoteConfig"
import { store } from "@/store/store"

const CONNECTION_LIMIT = 2000

/**
 * Resolves when the service's own values are loaded, or soon if there is no network: the diary on
 * the phone then opens with the built-in values, and the others follow later.
 */
export const whenRemoteConfigIsReady = () =>
  new Promise<void>(done => {
    void installRemoteConfig(store)
    const timer = setTimeout(done, CONNECTION_LIMIT)
    let isFetching = false
    onReachabilityChange(isConnected => {
      if (!isConnected || isFetching) return
      isFetching = true
      clearTimeout(timer)
      bootstrapRemoteConfig(store).then(done, () => done())
    })
  })
