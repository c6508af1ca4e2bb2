import { RootComponent } from "./RootComponent"

/** A page has no launch screen to take over from: the app renders at once. */
export const SplashRoot = () => <RootComponent splashFadedOut splashAnimationDone />
