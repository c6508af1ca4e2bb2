/*
 * Loads the app's fonts and tells whether they are ready. Each face is registered under its key in
 * the map, so a style's font family must match that key.
 */
import { Lora_600SemiBold } from "@expo-google-fonts/lora/600SemiBold"
import { Manrope_400Regular } from "@expo-google-fonts/manrope/400Regular"
import { Manrope_500Medium } from "@expo-google-fonts/manrope/500Medium"
import { Manrope_600SemiBold } from "@expo-google-fonts/manrope/600SemiBold"
import { Manrope_700Bold } from "@expo-google-fonts/manrope/700Bold"
import { useFonts } from "expo-font"

/** The faces that the type styles name. */
const FACES = {
  Lora_600SemiBold,
  Manrope_400Regular,
  Manrope_500Medium,
  Manrope_600SemiBold,
  Manrope_700Bold,
}

export const useAppFonts = () => useFonts(FACES)[0]
