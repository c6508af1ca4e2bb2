/*
 * Draws the round shutter: a loader while the camera isn't ready, a white disc when it is, and a
 * larger one in the danger colour during recording. Only `onPress` is debounced; long press and
 * release are passed on as they are, so the debounce doesn't affect a held recording.
 */
import { View } from "react-native"

import { Loader } from "@/design/Loader"
import { Pressable } from "@/design/Pressable"
import { colorTokens } from "@/design/tokens"
import { useDebouncedPress } from "@/design/useDebouncedPress"

type ShutterButtonProps = {
  isReady: boolean
  isRecording: boolean
  onPress: () => void
  onLongPress: () => void
  onPressOut: () => void
}

const { primitives, content } = colorTokens
const RING = { borderWidth: 4, borderColor: primitives.white }

export const ShutterButton = ({
  isReady,
  isRecording,
  onPress,
  ...pressHandlers
}: ShutterButtonProps) => {
  // At 56 the disc leaves a gap of 8 inside the ring: (80 - 2 * 4 - 56) / 2.
  const size = isRecording ? 80 : 56
  return (
    <Pressable
      {...pressHandlers}
      testID="shutter"
      onPress={useDebouncedPress(onPress)}
      disabled={!isReady}
      width={80}
      height={80}
      radius="round"
      align="center"
      justify="center"
      style={RING}
    >
      {isReady ? (
        <View
          style={[
            {
              width: size,
              height: size,
              borderRadius: size / 2,
              backgroundColor: isRecording ? content.danger : primitives.white,
            },
            isRecording && RING,
          ]}
        />
      ) : (
        <Loader color="primaryInverse" />
      )}
    </Pressable>
  )
}
