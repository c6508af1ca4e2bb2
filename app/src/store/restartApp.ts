import { reloadApp } from "@/platform/page/reload"

import { flushStore } from "./store"

/** Restarts the app after saving the latest changes. */
export const restartApp = async () => {
  await flushStore()
  await reloadApp()
}
