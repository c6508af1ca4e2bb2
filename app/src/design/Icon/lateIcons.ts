import { customIcons } from "./custom"
import { lateSymbols } from "./lateSymbols"

/** The icons that the app's first screens don't show. */
export const lateIcons = { custom: customIcons, symbols: lateSymbols }
