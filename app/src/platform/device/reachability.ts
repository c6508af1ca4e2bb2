import NetInfo from "@react-native-community/netinfo"

/**
 * Calls the listener as soon as it is known whether the network can be reached, then on each
 * change. Returns a function that removes it.
 */
export const onReachabilityChange = (listener: (isReachable: boolean) => void) => {
  let last: boolean | undefined
  return NetInfo.addEventListener(({ isConnected, isInternetReachable }) => {
    if (isConnected === null) return
    const isReachable = isConnected && isInternetReachable !== false
    if (isReachable === last) return
    last = isReachable
    listener(isReachable)
  })
}
