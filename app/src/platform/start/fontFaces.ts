import { Lora_600SemiBold } from "@expo-google-fonts/lora/600SemiBold"
import { Manrope_400Regular } from "@expo-google-fonts/manrope/400Regular"
import { Manrope_500Medium } from "@expo-google-fonts/manrope/500Medium"
import { Manrope_600SemiBold } from "@expo-google-fonts/manrope/600SemiBold"
import { Manrope_700Bold } from "@expo-google-fonts/manrope/700Bold"

/** The fonts, by the names that type styles use. */
export const FONT_FACES = {
  Lora_600SemiBold,
  Manrope_400Regular,
  Manrope_500Medium,
  Manrope_600SemiBold,
  Manrope_700Bold,
}
