import { registerRootComponent } from "@/platform/start/rootComponent"

import { SplashRoot } from "./entry"
import "./startState"

/** The system asks for the root as soon as the script has run. */
export const registerRoot = () => registerRootComponent(SplashRoot)
