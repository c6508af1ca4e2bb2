/*
 * Runs the screen on which a contraction is timed, from the breathing guide to the pain rating.
 * The timer lives in the store: it is opened when the screen mounts, paused when the user ends the
 * contraction and reset when the screen unmounts. Ending opens a sheet with the rating, and
 * closing that sheet lets the timer play on. The start and end are read from the store when the
 * rating asks for them.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"
import { useWindowDimensions } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { AlertModal } from "@/design/overlays/AlertModal"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { getElapsedSeconds } from "@/domain/chronometer"
import { goBack } from "@/navigation/navigate"
import { useAppDispatch, useAppStore } from "@/store/hooks"
import { contractionTimerCreators } from "@/store/slices/contractionTimer"
import { formatSecondsToMinutes } from "@/trackers/chronometers/durations"
import { useContractionTimer } from "@/trackers/chronometers/useContractionTimer"

import { BreatheAnimation } from "./BreatheAnimation"
import { EndContractionButton } from "./ContractionButton"
import { PainRating } from "./PainRating"

/**
 * The number of texts under `MANTRA`, with keys from 0 to 22; it must match the translations.
 */
const MANTRAS = 23
const DEFAULT_PAIN = 5
/**
 * At this window height or less, mantras use the smallest of the three fonts whatever their
 * length.
 */
const SMALL_WINDOW = 667

/**
 * The timer is read in a component of its own, so its ticks need not re-render the whole screen.
 */
const TimerLabel = () => (
  <Text font="h1" tabularNums>
    {formatSecondsToMinutes(useContractionTimer().seconds)}
  </Text>
)

/** A size at which the text fits two lines, as browsers can't fit a text to its box. */
const getMantraFont = ({ length }: string) => {
  // The limits belong to the larger font: 44 characters still give `h1`, 45 to 60 give `h2` and 61
  // give `h3`.
  if (length > 60) return "h3"
  return length > 44 ? "h2" : "h1"
}

const Mantra = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION.BREATHING" })
  // Drawn once in the state's initializer, so the mantra does not change with each render.
  const [number] = useState(() => Math.floor(Math.random() * MANTRAS))
  const isSmall = useWindowDimensions().height <= SMALL_WINDOW
  const mantra = t(`MANTRA.${number}`)
  return (
    <Text font={isSmall ? "h3" : getMantraFont(mantra)} align="center">
      {mantra}
    </Text>
  )
}

const CancelButton = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.CONTRACTION.BREATHING" })
  const [isAsking, setIsAsking] = useState(false)
  const close = () => setIsAsking(false)
  return (
    <>
      <Button
        variant="ghost"
        alignSelf="flex-start"
        leftIcon={{ name: "chevron_left" }}
        label={t("CANCEL")}
        onPress={() => setIsAsking(true)}
      />
      <AlertModal
        isVisible={isAsking}
        onClose={close}
        title={t("MODAL.CANCEL.TITLE")}
        description={t("MODAL.CANCEL.DESCRIPTION")}
        primaryAction={{
          label: t("MODAL.CANCEL.CTA"),
          // Going back unmounts the screen, and its cleanup then resets the timer, so nothing is
          // saved.
          onPress: () => {
            close()
            goBack()
          },
        }}
        secondaryAction={{ label: t("MODAL.CANCEL.CANCEL"), onPress: close }}
      />
    </>
  )
}

/** Times one contraction while guiding the user's breath. */
const BreathingScreen = () => {
  const { top, bottom } = useSafeAreaInsets()
  const dispatch = useAppDispatch()
  // Gives the current state inside effects and callbacks without subscribing the screen to the
  // timer.
  const { getState } = useAppStore()
  // Kept here rather than in `PainRating`, which is unmounted with the sheet, so a chosen level
  // survives closing and reopening it.
  const [painLevel, setPainLevel] = useState(DEFAULT_PAIN)
  const [isRating, setIsRating] = useState(false)
  // Set by `PainRating`; while true, the sheet cannot be closed, which would restart the timer in
  // the middle of saving.
  const [isSaving, setIsSaving] = useState(false)

  useEffect(() => {
    // Must come before the state is read below, so that `isRating` follows the timer as `open`
    // leaves it.
    dispatch(contractionTimerCreators.open())
    // The contraction had ended before the app was closed.
    setIsRating(!getState().contractionTimer.isRunning)
    return () => void dispatch(contractionTimerCreators.reset())
  }, [dispatch, getState])

  return (
    <Stack
      style={{ flex: 1 }}
      paddingTop={top + 8}
      paddingBottom={bottom + 8}
      paddingHorizontal={16}
    >
      <CancelButton />
      <Stack style={{ flex: 1 }} align="center" justify="space-evenly" gap={8}>
        <TimerLabel />
        <BreatheAnimation />
        <Mantra />
      </Stack>
      <EndContractionButton
        onPress={() => {
          // Pausing first fixes the end of the contraction, so the time spent on the rating is not
          // counted.
          dispatch(contractionTimerCreators.pause())
          setIsRating(true)
        }}
      />
      <BottomSheet
        isVisible={isRating}
        preventClose={isSaving}
        onClose={() => {
          setIsRating(false)
          // Closing the sheet means the contraction is not over, so this follows up the pause made
          // by the end button.
          dispatch(contractionTimerCreators.play())
        }}
      >
        {isRating && (
          <PainRating
            painLevel={painLevel}
            onChangePainLevel={setPainLevel}
            onSaving={setIsSaving}
            getContraction={() => {
              const { start, lastPaused } = getState().contractionTimer
              // The moment of the pause is the end. Without a pause the present is used, and
              // without a start the end stands in for it, so the date remains valid.
              const end = lastPaused ?? Date.now()
              return {
                date: new Date(start ?? end).toISOString(),
                durationSeconds: getElapsedSeconds(start ?? end, end),
              }
            }}
          />
        )}
      </BottomSheet>
    </Stack>
  )
}

export default BreathingScreen
