import { registerRootComponent } from "expo"

/** The system asks for the root component as soon as the script has run. */
export const registerRoot = registerRootComponent
