import * as BackgroundTask from "expo-background-task"
import * as TaskManager from "expo-task-manager"
import { captureException } from "../vendors/crashReporting"

/** Has to be called while the script loads: the system may start it for the task alone. */
export const defineBackgroundTask = (name: string, run: () => Promise<void>) =>
  TaskManager.defineTask(name, async () => {
    try {
      await run()
      return BackgroundTask.BackgroundTaskResult.Success
    } catch (error) {
      captureException(error)
      return BackgroundTask.BackgroundTaskResult.Failed
    }
  })

export const registerBackgroundTask = async (name: string, minimumMinutes: number) => {
  if (await TaskManager.isTaskRegisteredAsync(name)) return
  await BackgroundTask.registerTaskAsync(name, { minimumInterval: minimumMinutes })
}
