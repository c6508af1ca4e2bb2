/*
 * Shows the footer of a form for a new entry: a button that saves and, if onSkip is given, one
 * below it that skips. It holds no state, so the caller does the saving and reports it through
 * isSaving.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"

import { EntryFooter } from "./EntryScreen"

interface AddButtonsProps {
  saveLabel: string
  canSave?: boolean
  isSaving: boolean
  onSave: () => void
  /** Offered by the onboarding only. */
  onSkip?: () => void
}

/** Saves a new entry. */
export const AddButtons = ({
  saveLabel,
  canSave = true,
  isSaving,
  onSave,
  onSkip,
}: AddButtonsProps) => {
  const { t } = useTranslation()
  return (
    <EntryFooter>
      <Button
        size="lg"
        alignSelf="stretch"
        label={saveLabel}
        disabled={!canSave}
        isLoading={isSaving}
        onPress={onSave}
      />
      {onSkip && <Button size="lg" variant="ghost" label={t("COMMON.SKIP")} onPress={onSkip} />}
    </EntryFooter>
  )
}
