import { onReachabilityChange } from "@/platform/device/reachability"

const ATTEMPTS = 5
const PAUSE = 1000

const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

const waitForNetwork = () =>
  new Promise<void>(resolve => {
    const stop = onReachabilityChange(isReachable => {
      if (!isReachable) return
      resolve()
      stop()
    })
  })

/** In a browser code comes over the network, which may be gone for a while. */
export const loadPatiently = async <Loaded>(
  load: () => Promise<Loaded>,
  attempt = 1,
): Promise<Loaded> => {
  try {
    return await load()
  } catch (error) {
    if (attempt === ATTEMPTS) throw error
    await pause(attempt * PAUSE)
    await waitForNetwork()
    return loadPatiently(load, attempt + 1)
  }
}
