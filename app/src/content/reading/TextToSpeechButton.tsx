import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Fade } from "@/design/Fade"
import { IconButton } from "@/design/IconButton"

import { useReadAloud } from "./useReadAloud"

/** Clear of the bar with the tabs. */
const BOTTOM = 80 + 48

interface TextToSpeechButtonProps {
  /** Markdown. */
  content: string
  /** Called before the reading starts. */
  onPress?: () => void
}

/** Floats over a text and reads it aloud, where the device has a voice for its language. */
export const TextToSpeechButton = ({ content, onPress }: TextToSpeechButtonProps) => {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const { canRead, isReading, toggle } = useReadAloud(content)

  const handlePress = () => {
    if (!isReading) onPress?.()
    toggle()
  }
  return (
    <Fade isVisible={canRead} style={[styles.place, { bottom: bottom + BOTTOM }]}>
      <IconButton
        testID="readAloud"
        name={isReading ? "pause_fill" : "headphones"}
        size="lm"
        aria-label={t("COMMON.READ_ALOUD")}
        aria-pressed={isReading}
        onPress={handlePress}
      />
    </Fade>
  )
}

const styles = StyleSheet.create({ place: { position: "absolute", right: 16 } })
