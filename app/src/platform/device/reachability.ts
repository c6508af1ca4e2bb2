import NetInfo from "@react-native-community/netinfo"

/**
 * Tells whether the network can be reached: once as soon as that is known, then on each change.
 * Answers how to stop listening.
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
