/*
 * Keeps the chosen counting method as a draft until the button is pressed. The selector changes
 * only local state, and the description follows that draft. The button writes it to the store,
 * from which the summary, the statistics and the tool's card read the method.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { DualSelector } from "@/design/inputs/DualSelector"
import { Text } from "@/design/Text"
import { goBack } from "@/navigation/navigate"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { PREFERENCE_MODE, sleepPreferenceCreators } from "@/store/slices/sleepPreference"
import { EntryFooter, EntryScreen } from "@/trackers/entry/EntryScreen"

/**
 * Keyed by the values of PREFERENCE_MODE, as the texts are, so a further mode would need an icon
 * here and texts of its own.
 */
const ICONS = { HOURS: "dark_mode_fill", DAY: "wb_sunny_fill" } as const

/** How a sleep beyond midnight is counted. */
const SleepPreferencesScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.SLEEP.PREFERENCES" })
  const dispatch = useAppDispatch()
  const stored = useAppSelector(state => state.sleepPreference.computeMethod)
  // The stored method is only the initial value. Leaving the screen without pressing the button
  // drops the draft.
  const [chosen, setChosen] = useState(stored)
  return (
    <EntryScreen title={t("NAVBAR")}>
      <Text font="h2" role="heading">
        {t("TITLE")}
      </Text>
      <DualSelector
        accessibilityLabel={t("TITLE")}
        options={[PREFERENCE_MODE.HOURS, PREFERENCE_MODE.DAY].map(value => ({
          value,
          icon: ICONS[value],
          label: t(`MODE.${value}.LABEL`),
        }))}
        value={chosen}
        onChange={setChosen}
      />
      <Text>{t(`MODE.${chosen}.DESCRIPTION`)}</Text>
      <EntryFooter>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("CTA")}
          disabled={chosen === stored}
          onPress={() => {
            // The button is disabled while draft and store agree, so an unchanged method isn't
            // dispatched.
            dispatch(sleepPreferenceCreators.update(chosen))
            goBack()
          }}
        />
      </EntryFooter>
    </EntryScreen>
  )
}

export default SleepPreferencesScreen
