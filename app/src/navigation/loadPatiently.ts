import { loadIcons } from "@/design/Icon/loadIcons"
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

/** Loads a part of the app, with the icons that it may show. */
export const loadPart = async <Part>(load: () => Promise<Part>) => {
  const [part] = await Promise.all([load(), loadIcons()])
  return part
}

/**
 * Loads a part of the app, and tries again when that fails: in a browser it comes over the network.
 * `onFailure` is called after each failed attempt.
 */
export const loadPatiently = async <Loaded>(
  load: () => Promise<Loaded>,
  onFailure?: (error: unknown) => void,
  attempt = 1,
): Promise<Loaded> => {
  try {
    return await loadPart(load)
  } catch (error) {
    onFailure?.(error)
    if (attempt === ATTEMPTS) throw error
    await pause(attempt * PAUSE)
    await waitForNetwork()
    return loadPatiently(load, onFailure, attempt + 1)
  }
}
