import { onReachabilityChange } from "@/platform/device/reachability"
import { bootstrapRemoteConfig, installRemoteConfig } from "@/store/slices/remoteConfig"
import { store } from "@/store/store"

const CONNECTION_LIMIT = 2000

/**
 * The compiled-in values serve at once. A start waits for the service's own values, but not for a
 * network: without one the diary on the phone still opens, and they come with the connection.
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
