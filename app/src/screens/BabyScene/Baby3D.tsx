/*
 * Shows the baby of one week, as a 3D scene or as a flat picture. When the stage is ready, the
 * model and the skin tone from the store go to playScene, which hands back an orbit once the scene
 * is built. Touches and the reset button then steer the camera through that orbit, which is shared
 * in a ref. A waiting layer covers the stage until the scene of the current model is built.
 */
import { useRef, useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet, View } from "react-native"

import { useScreenFocus } from "@/api/http/screenFocus"
import { Fade } from "@/design/Fade"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { StageView } from "@/platform/media/stageView"
import type { Stage } from "@/platform/media/stageView.types"
import { useAppStore } from "@/store/hooks"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { getPregnancyModelPicture } from "../Home/PregnancyCard"
import type { BrokenPart } from "./downloads"
import type { DownloadedModel } from "./modelFiles"
import type { Orbit } from "./orbit"
import { playScene } from "./play"
import { useOrbitTouch } from "./useOrbitTouch"

interface Baby3DProps {
  /** The week of amenorrhea. */
  week: number
  /**
   * Compared by identity with the model that was built, so a new object for the same files counts
   * as a new model.
   */
  baseModel: DownloadedModel | null
  isLoading: boolean
  /** Shows a picture instead of the model. */
  isFlat: boolean
  /** Called when this device can't draw in 3D. */
  onUnavailable: () => void
  onLoadError: (kind: BrokenPart, week: number) => void
}

const Waiting = () => {
  const { t } = useTranslation()
  return (
    <Stack
      color="accentTertiary"
      align="center"
      justify="center"
      gap={16}
      paddingHorizontal={48}
      style={StyleSheet.absoluteFill}
      aria-live="polite"
    >
      <Loader size="lg" />
      <Text font="bodyLg" color="primary" align="center">
        {t("BABY_3D.LOADING")}
      </Text>
    </Stack>
  )
}

/** The baby of a week in 3D. The user can turn it and zoom in. */
export const Baby3D = ({
  week,
  baseModel,
  isLoading,
  isFlat,
  onUnavailable,
  onLoadError,
}: Baby3DProps) => {
  const { t } = useTranslation()
  const store = useAppStore()
  // A ref, written in each render, lets the running scene ask for the current focus without being
  // started again.
  const isInFront = useRef(true)
  isInFront.current = useScreenFocus()
  const orbit = useRef<Orbit>(undefined)
  /** The model of the visible scene. */
  const [builtModel, setBuiltModel] = useState<DownloadedModel>()
  // Decides whether the reset button shows. It is cleared when a scene starts or when the camera
  // has arrived back at its start, not at the press.
  const [isAway, setIsAway] = useState(false)
  const touch = useOrbitTouch(orbit, () => setIsAway(true))

  // Reads the tone from the store at the start instead of subscribing to it. The stage is
  // unmounted during loading and keyed by week, so a new week gets a new stage and a fresh call.
  const start = (stage: Stage) => {
    const { skinColor } = store.getState().skinColor
    setIsAway(false)
    const stop =
      baseModel &&
      playScene(stage, {
        week,
        model: baseModel,
        tone: skinColor,
        // Needs both: the screen in focus and the app in the foreground.
        isWatched: () => isInFront.current && store.getState().appState.current === "active",
        // Until this call the orbit is undefined and builtModel differs from baseModel, which
        // keeps the waiting layer up.
        onBuilt: built => {
          orbit.current = built
          setBuiltModel(baseModel)
        },
        onLoadError,
      })
    // Clears the orbit before the scene stops, so that a late press on reset finds nothing to
    // move. Without a model there is no scene to stop.
    return () => {
      orbit.current = undefined
      stop?.()
    }
  }

  const canReset = remoteConfig().getValue("showResetViewButtonBaby3D").asBoolean()
  return (
    <View style={StyleSheet.absoluteFill}>
      <View
        {...touch}
        style={StyleSheet.absoluteFill}
        role="img"
        aria-label={t("COMMON.AMENORRHEA_WEEKS", { count: week })}
      >
        {isFlat ? (
          <Stack grow align="center" justify="center" color="accentTertiary">
            <Image
              source={getPregnancyModelPicture(week)}
              size={DEVICE_CONSTANTS.WINDOW_WIDTH - 32}
            />
          </Stack>
        ) : (
          !isLoading && <StageView key={week} onReady={start} onUnavailable={onUnavailable} />
        )}
      </View>
      {!isFlat && (isLoading || builtModel !== baseModel) && <Waiting />}
      {canReset && (
        <Fade isVisible={isAway} style={styles.reset}>
          <IconButton
            name="recenter"
            aria-label={t("BABY_3D.RESET_VIEW")}
            variant="subtleInverse"
            color="primary"
            onPress={() => orbit.current?.reset(() => setIsAway(false))}
          />
        </Fade>
      )}
    </View>
  )
}

/**
 * The offset follows the screen's height: 128 on a screen 800 high.
 */
const styles = StyleSheet.create({
  reset: { position: "absolute", right: 16, bottom: DEVICE_CONSTANTS.SCREEN_HEIGHT * 0.16 },
})
