/*
 * Checks for a newer script, fetches it and applies it, with a flag for the time this takes.
 */
import { useState } from "react"
import { applyUpdate, checkForUpdate, fetchUpdate } from "@/platform/start/scriptUpdates"
import { captureException } from "@/platform/vendors/crashReporting"
import { flushStore } from "@/store/store"

/** Restarts the app with a newer signed script, if there is one. */
export const useTestBundle = () => {
  const [isUpdating, setIsUpdating] = useState(false)
  const update = async () => {
    setIsUpdating(true)
    try {
      if ((await checkForUpdate()) && (await fetchUpdate())) {
        // Awaited before applyUpdate, because the restart ends the script that is running now.
        await flushStore()
        await applyUpdate()
      }
    } catch (error) {
      captureException(error)
    }
    setIsUpdating(false)
  }
  return { update, isUpdating }
}
