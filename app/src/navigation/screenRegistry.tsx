import type { ComponentType } from "react"

import { createScreenCode, LateScreen, type LoadScreen } from "./LateScreen"

const screens = new Map<string, ComponentType>()
const preparations = new Map<string, () => Promise<void>>()

/** Two navigators can have different screens for a route of the same name. */
const keyOf = (route: string, navigator?: string) => (navigator ? `${navigator}/${route}` : route)

/**
 * Tells which screen stands behind a route. It is loaded when it is first opened, and is its file's
 * default export; it reads its parameters with `useScreenParams`.
 *
 *   registerScreens({ [JOURNALING_STACK.DIAPER_SCREEN]: () => import("./DiaperScreen") })
 *
 * A navigator is only named for a route that another navigator has as well.
 */
export const registerScreens = (byRoute: Record<string, LoadScreen>, navigator?: string) => {
  for (const [route, load] of Object.entries(byRoute)) {
    const code = createScreenCode(load)
    const key = keyOf(route, navigator)
    screens.set(key, () => <LateScreen code={code} />)
    preparations.set(key, code.prepare)
  }
}

/** For the few screens that the app can start on: their code is loaded with the app. */
export const registerFirstScreens = (byRoute: Record<string, ComponentType>) => {
  for (const [route, screen] of Object.entries(byRoute)) screens.set(route, screen)
}

/** Tests open navigators without the screens. */
const EmptyScreen = () => null

export const screenFor = (route: string, navigator?: string) =>
  screens.get(keyOf(route, navigator)) ?? screens.get(route) ?? EmptyScreen

/**
 * Loads the screens that the user is likely to open next, one after the other. Returns a function
 * that stops it.
 */
export const prefetchScreens = (routes: string[], delay: number) => {
  let isWanted = true
  const run = async () => {
    await new Promise(resolve => setTimeout(resolve, delay))
    for (const route of routes) {
      if (!isWanted) return
      // A failure doesn't matter: opening the screen tries again.
      await preparations
        .get(route)?.()
        .catch(() => {})
    }
  }
  void run()
  return () => {
    isWanted = false
  }
}
