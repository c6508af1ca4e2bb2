import { useEffect, useState } from "react"

import { onReachabilityChange } from "@/platform/reachability"
import { bootstrapRemoteConfig, installRemoteConfig } from "@/store/remoteConfig"
import { store } from "@/store/store"

const CONNECTION_LIMIT = 2000

/**
 * The compiled-in values serve at once. A start waits for the service's own values, but not for a
 * network: without one the diary on the phone still opens.
 */
export const useRemoteConfigReady = () => {
  const [isReady, setIsReady] = useState(false)
  useEffect(() => {
    const finish = () => setIsReady(true)
    void installRemoteConfig(store)
    const timer = setTimeout(finish, CONNECTION_LIMIT)
    let isFetching = false
    const stop = onReachabilityChange(isConnected => {
      if (!isConnected || isFetching) return
      isFetching = true
      clearTimeout(timer)
      bootstrapRemoteConfig(store).then(finish, finish)
    })
    return () => {
      clearTimeout(timer)
      stop()
    }
  }, [])
  return isReady
}
