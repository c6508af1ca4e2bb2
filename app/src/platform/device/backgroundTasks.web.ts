/**
 * In a browser, tasks are neither kept nor run, and registering simply resolves.
 */
export const defineBackgroundTask = (_name: string, _run: () => Promise<void>) => {}

export const registerBackgroundTask = async (_name: string, _minimumMinutes: number) => {}
