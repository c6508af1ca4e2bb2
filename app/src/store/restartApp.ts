import { reloadApp } from "@/platform/page/reload"

import { flushStore } from "./store"

/** Starts the app afresh, without losing what was changed a moment ago. */
export const restartApp = async () => {
  await flushStore()
  await reloadApp()
}
