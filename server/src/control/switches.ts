import type { Database } from "../database/database.ts"

/** The values of the remote configuration that the demo page has changed. */
export const openSwitches = (database: Database) => {
  const switches = database.collection<unknown>("switches")
  return {
    read: (): Record<string, unknown> => Object.fromEntries(switches.entries()),
    /** Null restores the default value. */
    change: (changes: Record<string, unknown>) => {
      for (const [key, value] of Object.entries(changes))
        if (value === null) switches.delete(key)
        else switches.set(key, value)
    },
  }
}
