/*
 * Lets the user edit all the cycle preferences in one form. The stored preferences fill the
 * fields, and changes stay in local state until the button hands them to `save` together. The
 * recorded cycles are read as well, because with enough of them the two length pickers give way to
 * a note. After the save the screen goes back.
 */
import { useMemo } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { useCycleDataList } from "@/api/cycleData"
import { useCyclePreferences } from "@/api/cyclePreferences"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Loaded } from "@/design/Loaded"
import { Loader } from "@/design/Loader"
import { usePopup } from "@/design/overlays/Popup"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useLoadedState } from "@/design/useLoadedState"
import {
  type CyclePreferences,
  CyclePreferencesPurpose,
  cycleDurationOptions,
  menstruationDurationOptions,
} from "@/domain/cycle"
import { goBack } from "@/navigation/navigate"

import { getRequestFailure } from "../requestFailure"
import { ConceptionTrialsPicker } from "./ConceptionTrialsPicker"
import { conceptionTrialsStartDate } from "./conceptionTrials"
import { NumberPickerButton } from "./NumberPickerButton"
import { isComplete } from "./preferenceChanges"
import { ModeSelector, PurposeSelector } from "./selectors"
import { useSavePreferences } from "./useSavePreferences"

/** So many cycles tell their usual lengths themselves. */
const ENOUGH_CYCLES = 6

interface LengthPickerProps {
  name: "AVERAGE_DURATION" | "MENSTRUATION_DURATION"
  values: readonly number[]
  /**
   * Undefined and 0 both count as not set: the button then shows "-" and the wheel starts at its
   * first option.
   */
  value?: number
  onChange: (value: number) => void
}

const LengthPicker = ({ name, values, value, onChange }: LengthPickerProps) => {
  const { t } = useTranslation()
  // The count is cast because "-" is passed in the place of a number. The chosen value is turned
  // into a number because the wheel's values may also be texts.
  return (
    <NumberPickerButton
      label={t(`FERTILITY.SETTINGS.CYCLE.${name}`)}
      buttonLabel={t("COMMON.VALUE.DAY", { count: value || ("-" as unknown as number) })}
      unit={t("FERTILITY.SETTINGS.CYCLE.DAYS")}
      values={values}
      initialValue={value || undefined}
      onChangeValue={chosen => onChange(Number(chosen))}
    />
  )
}

/**
 * Without stored preferences the fields have nothing to start from, and the button stays disabled
 * until the user has chosen enough.
 */
const SettingsForm = ({ stored }: { stored?: CyclePreferences | null }) => {
  const { t } = useTranslation()
  const displayText = usePopup()
  const cycles = useCycleDataList({ minCount: ENOUGH_CYCLES })
  const [purpose, setPurpose] = useLoadedState(stored?.purpose)
  const [mode, setMode] = useLoadedState(stored?.mode)
  const since = stored?.conceptionTrialsStartDate
  // The stored start day is turned into a duration up to today: a start 5.4 months ago reads as 5,
  // half a month as the text for less than one, and 12 months or more as "12+". The memo does this
  // again only when the day or the translator changes.
  const [conceptionTrials, setConceptionTrials] = useLoadedState(
    useMemo(() => conceptionTrialsStartDate.toValue(since, t), [since, t]),
  )
  const [initialCycleDuration, setCycleDuration] = useLoadedState(stored?.initialCycleDuration)
  const [defaultMenstruationDuration, setPeriodDuration] = useLoadedState(
    stored?.defaultMenstruationDuration,
  )
  // Holds the duration as the user reads it, not as a start day.
  const edited = {
    purpose,
    mode,
    conceptionTrials,
    initialCycleDuration,
    defaultMenstruationDuration,
  }
  const { save, isSaving, alerts } = useSavePreferences({
    from: "preferences",
    stored,
    // Also called when nothing was changed: the screen closes in both cases, but only a real
    // change is confirmed with a message.
    onDone: isChanged => {
      if (isChanged) displayText(t("FERTILITY.SETTINGS.SUCCESS"))
      goBack()
    },
    getFailure: getRequestFailure,
  })

  // With 6 cycles the note appears, with 5 the pickers do. It is shown only once the list has
  // loaded, since a count taken earlier could wrongly ask for the lengths.
  const lengths =
    cycles.data.length >= ENOUGH_CYCLES ? (
      <Text font="bodySm">{t("FERTILITY.SETTINGS.CYCLE.NO_NEED")}</Text>
    ) : (
      <Stack gap={8}>
        <LengthPicker
          name="AVERAGE_DURATION"
          values={cycleDurationOptions}
          value={initialCycleDuration}
          onChange={setCycleDuration}
        />
        <LengthPicker
          name="MENSTRUATION_DURATION"
          values={menstruationDurationOptions}
          value={defaultMenstruationDuration}
          onChange={setPeriodDuration}
        />
      </Stack>
    )
  // The duration is asked only while the purpose is conception, but its state outlives a switch to
  // another purpose and back. The button checks `mode` in addition to `isComplete`, which the
  // bottom sheet also uses for an edit that has no mode.
  return (
    <>
      <PurposeSelector selectedPurpose={purpose} onChange={setPurpose} />
      <ModeSelector selectedMode={mode} onChange={setMode} />
      <Stack gap={16}>
        <Text font="h3" role="heading">
          {t("FERTILITY.SETTINGS.CYCLE.TITLE")}
        </Text>
        {purpose === CyclePreferencesPurpose.CONCEPTION && (
          <ConceptionTrialsPicker value={conceptionTrials} onChange={setConceptionTrials} />
        )}
        {cycles.isLoading ? <Loader /> : lengths}
      </Stack>
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("FERTILITY.SETTINGS.CTA")}
        disabled={!mode || !isComplete(edited)}
        isLoading={isSaving}
        onPress={() => save(edited)}
        style={{ marginTop: "auto" }}
      />
      {alerts}
    </>
  )
}

/** How the user's cycle is followed, and what for. */
const FertilityParameterScreen = () => {
  const { t } = useTranslation()
  const { top, bottom } = useSafeAreaInsets()
  const preferences = useCyclePreferences()
  return (
    <Stack.Scroll
      grow
      gap={32}
      padding={24}
      paddingTop={top + 24}
      paddingBottom={bottom + 24}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <NavBar title={t("FERTILITY.SETTINGS.TITLE")} />
      <Loaded reading={preferences}>
        <SettingsForm stored={preferences.data} />
      </Loaded>
    </Stack.Scroll>
  )
}

export default FertilityParameterScreen
