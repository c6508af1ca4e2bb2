/*
 * Defines a background task as the module loads and registers it on request, both only where
 * scripts can be updated.
 */
import { defineBackgroundTask, registerBackgroundTask } from "@/platform/device/backgroundTasks"
import { canUpdateScript, checkForUpdate, fetchUpdate } from "@/platform/start/scriptUpdates"
import { captureException } from "@/platform/vendors/crashReporting"

const TASK_NAME = "task-fetch-bundle-update"
const MINIMUM_MINUTES = 15

// Has to run on import: a task started without any rendering finds its definition only if loading
// the script made it.
if (canUpdateScript)
  defineBackgroundTask(TASK_NAME, async () => {
    if (await checkForUpdate()) await fetchUpdate()
  })

/** Lets the system fetch a newer script while the app is away. */
export const registerTask = async () => {
  if (!canUpdateScript) return
  await registerBackgroundTask(TASK_NAME, MINIMUM_MINUTES).catch(captureException)
}
