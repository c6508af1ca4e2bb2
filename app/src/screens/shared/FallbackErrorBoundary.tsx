/*
 * Shows a message with two ways out: restarting the app, or copying the support address. Copying
 * plays a toast through one animated opacity, so the screen needs no React state and doesn't
 * render again for it.
 */
import { useTranslation } from "react-i18next"
import { Animated, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { borderRadius, colorTokens } from "@/design/tokens"
import { copyText } from "@/platform/device/clipboard"
import { NATIVE_DRIVER, useAnimatedValue } from "@/platform/device/motion"
import { BuildEnv } from "@/platform/start/buildEnv"
import { restartApp } from "@/store/restartApp"

/**
 * With both fades and the hold, the toast takes 1000 + 2000 + 1000 = 4000 ms.
 */
const FADE_MS = 1000
const HOLD_MS = 2000

/**
 * Returns an animation that hasn't started, so that the sequence can run it in its turn.
 */
const fade = (opacity: Animated.Value, toValue: number) =>
  Animated.timing(opacity, { toValue, duration: FADE_MS, useNativeDriver: NATIVE_DRIVER })

/** The crash screen. It must only use the texts and the safe area. */
export const FallbackErrorBoundary = () => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  // The toast is mounted from the start at opacity 0, so its appearance doesn't move the layout.
  const toastOpacity = useAnimatedValue(0)

  const copySupportAddress = async () => {
    // The toast waits for the copy, so it doesn't confirm one that was rejected.
    await copyText(BuildEnv.SUPPORT_EMAIL)
    Animated.sequence([
      fade(toastOpacity, 1),
      Animated.delay(HOLD_MS),
      fade(toastOpacity, 0),
    ]).start()
  }

  return (
    <Stack
      color="secondary"
      gap={16}
      padding={24}
      style={[styles.fill, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}
    >
      <Text font="h2">{t("CRASH_LOG.TITLE")}</Text>
      <Text font="bodyLg">{t("CRASH_LOG.MESSAGE")}</Text>
      <Button size="lg" label={t("CRASH_LOG.RELOAD")} onPress={restartApp} />
      <Button
        size="lg"
        variant="secondary"
        label={t("CRASH_LOG.SUPPORT")}
        onPress={copySupportAddress}
      />
      <Stack style={styles.fill} />
      <Animated.View style={[styles.toast, { opacity: toastOpacity }]}>
        <Text font="bodyLg" color="primaryInverse">
          {t("CRASH_LOG.COPIED")}
        </Text>
      </Animated.View>
    </Stack>
  )
}

/**
 * `fill` serves twice: for the screen itself, and for the empty stack that pushes the toast to the
 * bottom.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  toast: {
    alignSelf: "center",
    paddingVertical: 12,
    paddingHorizontal: 24,
    borderRadius: borderRadius.md,
    backgroundColor: colorTokens.surface.primaryInverse,
  },
})
