/*
 * Lays out the baby scene for both the home screen and the onboarding: the 3D view below, with the
 * back button, skin tones and week arrows above it. The parent owns the shown week and the target
 * week; an arrow reports a new target, and the view counts as loading until the two are equal. If
 * files are missing or the device can't draw in 3D, a flat picture takes the place of the scene,
 * and missing files also raise an alert.
 */
import { type ReactNode, useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { BackButton } from "@/design/bars/BackButton"
import { IconButton } from "@/design/IconButton"
import { AlertModal } from "@/design/overlays/AlertModal"
import { Stack } from "@/design/Stack"

import { useDisableBackButton } from "../shared/backButton"
import { Baby3D } from "./Baby3D"
import { FIRST_SKIN_WEEK, hasModelForWeek } from "./modelFiles"
import { SkinColorSelector } from "./SkinColorSelector"
import { useModelForWeek } from "./useModelForWeek"

interface BabySceneScreenUIProps {
  week: number
  /** The week that was chosen with the arrows, and will be shown next. */
  targetWeek: number
  /**
   * Receives the new target week itself, not a step of plus or minus one.
   */
  onChangeWeek: (week: number) => void
  /** Called when the user closes the alert about missing files. */
  onErrorClose: () => void
  /**
   * Hides the back button on the screen; useDisableBackButton runs either way.
   */
  disableBack?: boolean
  /** The button between the arrows. */
  children: ReactNode
}

interface ErrorWhileLoadingModalProps {
  isVisible: boolean
  onClose: () => void
}

/**
 * The button and any other way of closing the alert run the same callback.
 */
const ErrorWhileLoadingModal = ({ isVisible, onClose }: ErrorWhileLoadingModalProps) => {
  const { t } = useTranslation()
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      pictogram={{ name: "Lightning" }}
      title={t("BABY_3D.LOADING_ERROR_MODAL.TITLE")}
      description={t("BABY_3D.LOADING_ERROR_MODAL.DESCRIPTION")}
      primaryAction={{ label: t("BABY_3D.LOADING_ERROR_MODAL.CTA"), onPress: onClose }}
    />
  )
}

interface NavigationButtonProps {
  name: "chevron_left" | "chevron_right"
  week: number
  onPress: (week: number) => void
}

/** Invisible, but still there, when there is no further week. */
const NavigationButton = ({ name, week, onPress }: NavigationButtonProps) => {
  // The fixed width keeps the middle button in place at both ends: at week 2 the left side asks
  // for week 1, which has no model, and stays empty. Debouncing is off so that quick taps count
  // one by one.
  const { t } = useTranslation()
  return (
    <Stack width={32}>
      {hasModelForWeek(week) && (
        <IconButton
          name={name}
          variant="subtleInverse"
          color="primary"
          aria-label={t("COMMON.AMENORRHEA_WEEKS", { count: week })}
          disableDebounce
          onPress={() => onPress(week)}
        />
      )}
    </Stack>
  )
}

/** The baby over the whole screen, and what leads to the other weeks. */
export const BabySceneScreenUI = ({
  week,
  targetWeek,
  onChangeWeek,
  onErrorClose,
  disableBack = false,
  children,
}: BabySceneScreenUIProps) => {
  useDisableBackButton()
  const { top, bottom } = useSafeAreaInsets()
  // After a failed download isLoading can stay true while data is null. Baby3D looks at isFlat
  // first, so the picture appears instead of an endless wait.
  const { data, isLoading, isError, onLoadError } = useModelForWeek(week)
  // Never set back, so after one failure to draw, the other weeks are shown flat too and the skin
  // tones stay hidden.
  const [isUnavailable, setIsUnavailable] = useState(false)
  /**
   * The week for which the alert was shown. It appears only once, so that the buttons stay usable.
   */
  const [toldWeek, setToldWeek] = useState<number>()
  // Marks the week as told before calling the parent, so the alert closes even where the parent
  // stays on this screen. Just the last week is remembered: a failure in another week shows the
  // alert again.
  const closeAlert = () => {
    setToldWeek(week)
    onErrorClose()
  }
  return (
    <Stack grow color="accentTertiary" accentScope="mandarin">
      <Baby3D
        week={week}
        baseModel={data}
        isLoading={isLoading || targetWeek !== week}
        isFlat={isUnavailable || isError}
        onUnavailable={() => setIsUnavailable(true)}
        onLoadError={onLoadError}
      />
      {!disableBack && (
        <Stack.Absolute top={top + 16} left={16}>
          <BackButton />
        </Stack.Absolute>
      )}
      {week >= FIRST_SKIN_WEEK && !isUnavailable && (
        <Stack.Absolute top={top + 12} right={16}>
          <SkinColorSelector />
        </Stack.Absolute>
      )}
      <Stack.Absolute bottom={bottom + 24} left={16} right={16}>
        <Stack direction="row" align="center" justify="space-between">
          <NavigationButton name="chevron_left" week={targetWeek - 1} onPress={onChangeWeek} />
          {children}
          <NavigationButton name="chevron_right" week={targetWeek + 1} onPress={onChangeWeek} />
        </Stack>
      </Stack.Absolute>
      <ErrorWhileLoadingModal isVisible={isError && toldWeek !== week} onClose={closeAlert} />
    </Stack>
  )
}
