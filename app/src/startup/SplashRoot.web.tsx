import { RootComponent } from "./RootComponent"

/** Pages have no launch screen: the app renders at once. */
export const SplashRoot = () => <RootComponent splashFadedOut splashAnimationDone />
