import { RootComponent } from "./RootComponent"

/** A page has no launch screen to take over from: the app stands there as soon as it can. */
export const SplashRoot = () => <RootComponent splashFadedOut splashAnimationDone />
