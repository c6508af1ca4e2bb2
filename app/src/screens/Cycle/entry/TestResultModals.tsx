/*
 * Makes the two dialogs for negative tests from one template, which differ only in the group of
 * texts they read. The button and any other way of closing call the same onClose, so the caller
 * handles a single ending.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface TestResultModalProps {
  isVisible: boolean
  onClose: () => void
}

/**
 * Called once per dialog at module level, which gives each a lasting component type. Made during a
 * render, it would be a new type each time, and React would mount the dialog anew.
 */
const createNegativeTestModal =
  (test: string) =>
  ({ isVisible, onClose }: TestResultModalProps) => {
    const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SYMPTOMS.MODALS" })
    return (
      <AlertModal
        isVisible={isVisible}
        onClose={onClose}
        title={t(`${test}.TITLE`)}
        description={t(`${test}.DESCRIPTION`)}
        primaryAction={{ label: t(`${test}.CTA`), onPress: onClose }}
      />
    )
  }

export const NegativePregnancyTestModal = createNegativeTestModal("NEGATIVE_PREGNANCY_TEST")
export const NegativeOvulationTestModal = createNegativeTestModal("NEGATIVE_OVULATION_TEST")
