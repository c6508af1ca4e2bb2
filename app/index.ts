import { registerRoot } from "@/startup/registerRoot"

/**
 * How the app starts, in this order:
 *
 * 1. `startup/registerRoot` registers the root. In a browser it loads 2 and 3 side by side first.
 * 2. `startup/startState`: store listeners and texts; then `startup/preparation`: the stored state, the
 *    session, the remote settings and the language.
 * 3. `startup/entry`: what the system may start the script for without a screen.
 * 4. `startup/SplashRoot`: the splash, and behind it the app. A browser shows the app at once.
 * 5. `startup/RootComponent`: the providers, and the screens by route.
 * 6. `startup/App`: the navigators with the first screen.
 * 7. `platform/start/firstDraw` resolves: requests and analytics, which have waited for it, go out, and
 *    what keeps session, alerts and notifications going mounts.
 *
 * What 1 to 6 import is loaded before anything is on screen: `scripts/arrangeScripts.ts` makes the page's
 * first scripts of it, and a test in `e2e/startup.test.ts` weighs them.
 */
registerRoot()
