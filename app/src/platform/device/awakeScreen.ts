import { activateKeepAwakeAsync, deactivateKeepAwake, useKeepAwake } from "expo-keep-awake"

/** Keeps the display on while the component is mounted. */
export const useAwakeScreen = () => useKeepAwake(undefined, { suppressDeactivateWarnings: true })

/** Keeps the display on until the function that it returns is called. */
export const keepScreenAwake = (tag: string) => {
  // A browser refuses when the battery is low, or has no such facility.
  const started = activateKeepAwakeAsync(tag).catch(() => {})
  return () => void started.then(() => deactivateKeepAwake(tag)).catch(() => {})
}
