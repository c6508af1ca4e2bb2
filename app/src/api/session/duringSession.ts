import type { AppStore } from "@/store/store"

const NEVER = new Promise<never>(() => {})

/**
 * Runs a call that belongs to the signed-in user's session. When that ends meanwhile the promise never
 * settles: whatever follows it would act on the next user's app.
 */
export const duringSession = async <Result>(
  store: AppStore,
  run: () => Promise<Result>,
): Promise<Result> => {
  const isLogged = () => store.getState().auth.isLogged
  if (!isLogged()) return run()
  let hasEnded = false
  const stop = store.subscribe(() => {
    hasEnded ||= !isLogged()
  })
  try {
    return await run()
  } finally {
    stop()
    if (hasEnded) await NEVER
  }
}
