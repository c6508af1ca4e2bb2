import { reloadAppAsync } from "expo"

/** Restarts the app's script. */
export const reloadApp = () => reloadAppAsync()
