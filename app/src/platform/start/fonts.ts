/*
 * Gives only the loaded flag of `useFonts`, not its error.
 */
import { useFonts } from "expo-font"

import { FONT_FACES } from "./fontFaces"

export const useAppFonts = () => useFonts(FONT_FACES)[0]
