import { useEffect, useState } from "react"

import { onReachabilityChange } from "@/platform/device/reachability"

const LOST_NETWORK = { name: "NetworkError" }

/** While the device has no network: the failure as which that counts. */
export const useLostNetwork = () => {
  const [isReachable, setIsReachable] = useState(true)
  useEffect(() => onReachabilityChange(setIsReachable), [])
  return isReachable ? undefined : LOST_NETWORK
}
