/*
 * Runs the video call in stages: the permissions have to be settled first, then the token has to
 * load, and only then does VideoCall mount. Until the partner's video is there, a waiting text and
 * a back button lie over the call; afterwards a hang-up button takes their place. Hanging up is
 * simply going back, so the call is bound to the life of this screen.
 */
import { useFocusEffect } from "@react-navigation/native"
import { useCallback, useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useGetTokboxToken } from "@/api/consultations"
import { audioPlayer } from "@/content/audio/audioPlayer"
import { Button } from "@/design/Button"
import { BackButton } from "@/design/bars/BackButton"
import { LightStatusBar } from "@/design/bars/LightStatusBar"
import { Icon } from "@/design/Icon/Icon"
import { Loaded } from "@/design/Loaded"
import { Loader } from "@/design/Loader"
import { toInk } from "@/design/legible"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens } from "@/design/tokens"
import { goBack } from "@/navigation/navigate"
import { CONSULTATION_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { keepScreenAwake } from "@/platform/device/awakeScreen"
import { openSettings } from "@/platform/page/linking"
import { VideoCall } from "@/platform/vendors/videoCall"

import { useCallPermissions } from "./useCallPermissions"

/**
 * Sends nothing to VideoCall. Leaving the screen is what ends the call here, so a change to the
 * navigation also changes what hanging up does.
 */
const HangUpButton = () => {
  const { t } = useTranslation()
  return (
    <Pressable
      radius="round"
      width={56}
      height={56}
      align="center"
      justify="center"
      alignSelf="center"
      role="button"
      aria-label={t("VISIO.HANG_UP")}
      onPress={goBack}
      style={styles.hangUp}
    >
      <Icon name="call_end_fill" color="primaryInverse" size={32} />
    </Pressable>
  )
}

const Waiting = () => {
  const { t } = useTranslation("translation", { keyPrefix: "VISIO" })
  return (
    <Stack gap={8} role="status">
      <Text font="h4" align="center">
        {t("MESSAGE_1")}
      </Text>
      <Text align="center">{t("MESSAGE_2")}</Text>
    </Stack>
  )
}

/**
 * Offers two ways on: the settings, where a refused permission can be granted, and asking again
 * through onRetry.
 */
const PermissionRefused = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation()
  return (
    <Stack grow justify="center" gap={16} padding={32}>
      <Text font="h2" align="center" role="heading">
        {t("VISIO.PERMISSION.TITLE")}
      </Text>
      <Text align="center">{t("VISIO.PERMISSION.MESSAGE")}</Text>
      <Button size="lg" label={t("VISIO.PERMISSION.SETTINGS")} onPress={openSettings} />
      <Button size="lg" variant="ghost" label={t("API_ERROR.RETRY")} onPress={onRetry} />
    </Stack>
  )
}

/** The video call. It uses the camera and microphone while it is open. */
const VisioConf = () => {
  const { visioId = "" } = useScreenParams(CONSULTATION_STACK.VISIO_CONF_SCREEN)
  const { top, bottom } = useSafeAreaInsets()
  const { answer, ask } = useCallPermissions()
  // The token is split off for VideoCall; the rest describes the request and goes to Loaded.
  const { tokboxToken, ...reading } = useGetTokboxToken(visioId)
  // Set by VideoCall through onPartnerVideo. It can go back to false, and then the waiting text
  // and the back button return.
  const [isConnected, setIsConnected] = useState(false)

  // Runs once on mount, so that the app's own audio doesn't play into the call. The method is
  // passed unbound, so it has to work without "this", and React takes whatever it returns as the
  // cleanup.
  useEffect(audioPlayer.pause, [])
  // Bound to focus and not to mounting, with the return value of keepScreenAwake as the cleanup on
  // blur or unmount. Without useCallback, each render would pass a new function and run the effect
  // again.
  useFocusEffect(useCallback(() => keepScreenAwake("visioConf"), []))

  // Both early returns have to come before VideoCall, which needs the camera and microphone. Any
  // answer other than "refused" and "asked" counts as permission.
  const renderCall = () => {
    if (answer === "refused") return <PermissionRefused onRetry={ask} />
    if (answer === "asked") return <Loader size="lg" style={{ flex: 1 }} />
    // The overlay comes after VideoCall, so it is drawn on top of it. Its content stands in the
    // centre while waiting and at the bottom once the partner's video is there.
    return (
      <Loaded reading={reading}>
        {tokboxToken && (
          <>
            <VideoCall
              sessionId={visioId}
              token={tokboxToken}
              onPartnerVideo={setIsConnected}
              style={StyleSheet.absoluteFill}
              ownStyle={styles.own}
            />
            <Stack
              style={[StyleSheet.absoluteFill, styles.overlay]}
              paddingTop={top}
              paddingBottom={bottom + 16}
              justify={isConnected ? "flex-end" : "center"}
            >
              {isConnected ? <HangUpButton /> : <Waiting />}
              {isConnected && <LightStatusBar />}
            </Stack>
          </>
        )}
      </Loaded>
    )
  }

  // The back button is outside renderCall, so it is also there while the token loads and after a
  // refusal. It goes once the partner's video shows, as the hang-up button is then the way out.
  return (
    <Stack style={{ flex: 1 }}>
      {renderCall()}
      {!isConnected && (
        <Stack.Absolute top={top + 16} left={16}>
          <BackButton />
        </Stack.Absolute>
      )}
    </Stack>
  )
}

/**
 * The own picture takes the lower right corner and the hang-up button the centre, at about the
 * same height. In a window 390 wide the button ends at 195 + 28 = 223 and the picture starts at
 * 390 - 16 - 96 = 278, so they don't overlap.
 */
const styles = StyleSheet.create({
  hangUp: { backgroundColor: toInk(colorTokens.accent.danger.primary) },
  own: {
    position: "absolute",
    right: 16,
    bottom: 16,
    width: 96,
    height: 160,
    borderRadius: borderRadius.sm,
    overflow: "hidden",
  },
  // Lets touches through, except on its buttons.
  overlay: { pointerEvents: "box-none", paddingHorizontal: 16 },
})

export default VisioConf
