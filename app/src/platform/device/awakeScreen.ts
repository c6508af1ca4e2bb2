import { useKeepAwake } from "expo-keep-awake"

/** Keeps the display on while the component stands: nobody touches a phone with floury hands. */
export const useAwakeScreen = () => useKeepAwake(undefined, { suppressDeactivateWarnings: true })
