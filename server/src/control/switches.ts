import type { Database } from "../database/database.ts"

/** The remote configuration that the demo page sets: only what differs from the app's own values. */
export const openSwitches = (database: Database) => {
  const switches = database.collection<unknown>("switches")
  return {
    read: (): Record<string, unknown> => Object.fromEntries(switches.entries()),
    /** A value of null takes a switch back. */
    change: (changes: Record<string, unknown>) => {
      for (const [key, value] of Object.entries(changes))
        if (value === null) switches.delete(key)
        else switches.set(key, value)
    },
  }
}
