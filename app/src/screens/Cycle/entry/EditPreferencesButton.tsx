/*
 * Offers a button that opens a sheet in which groups of symptoms are switched on and off. Whether
 * the sheet is open is local state, while the choices live in the store, so they outlast the sheet
 * and other components can read them. Each press writes to the store at once, so closing the sheet
 * has nothing left to save.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { HideableCycleSymptomGroup } from "@/domain/cycleSymptoms"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { symptomsPreferenceCreators } from "@/store/slices/symptomPreferences"

interface SymptomPreferencesBottomSheetProps {
  isVisible: boolean
  onClose: () => void
}

/** Chooses the groups of symptoms that are offered. */
const SymptomPreferencesBottomSheet = (props: SymptomPreferencesBottomSheetProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SYMPTOMS" })
  const dispatch = useAppDispatch()
  const preferences = useAppSelector(state => state.symptomPreferences)
  // The rows come from the stored preferences themselves, in the order of their keys, so a group
  // without an entry there has no row. The cast is needed because Object.keys gives plain strings.
  const groups = Object.keys(preferences) as HideableCycleSymptomGroup[]
  return (
    <BottomSheet {...props}>
      <Stack gap={8} padding={24} paddingTop={0}>
        <Text font="h3" role="heading" style={{ marginBottom: 8 }}>
          {t("EDIT_TITLE")}
        </Text>
        {groups.map(group => {
          const isShown = preferences[group]
          // Sends the whole set with one value turned round, so the other groups keep theirs. If
          // two groups are both true, pressing the second sends true for the first and false for
          // the second.
          const toggle = () =>
            dispatch(
              symptomsPreferenceCreators.setPreferences({ ...preferences, [group]: !isShown }),
            )
          // The checked state is given to screen readers explicitly, as it otherwise shows only in
          // the colour and the icon.
          return (
            <Pressable
              key={group}
              role="checkbox"
              aria-checked={isShown}
              onPress={toggle}
              color={isShown ? "accentTertiary" : "subtle"}
              radius="lg"
              direction="row"
              align="center"
              minHeight={48}
              paddingHorizontal={16}
            >
              <Text grow>{t(`${group}.TITLE`)}</Text>
              {isShown && <Icon name="check_circle_fill" color="accentPrimary" />}
            </Pressable>
          )
        })}
      </Stack>
    </BottomSheet>
  )
}

export const EditPreferencesButton = () => {
  const { t } = useTranslation()
  // The sheet stays rendered while closed and is merely told that it isn't visible, so the same
  // element handles opening and closing.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Button
        size="lg"
        variant="ghost"
        label={t("FERTILITY.SYMPTOMS.EDIT_PREF")}
        onPress={() => setIsOpen(true)}
      />
      <SymptomPreferencesBottomSheet isVisible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  )
}
