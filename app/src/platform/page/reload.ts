import { reloadAppAsync } from "expo"

/** Starts the script again from its entry point. */
export const reloadApp = () => reloadAppAsync()
