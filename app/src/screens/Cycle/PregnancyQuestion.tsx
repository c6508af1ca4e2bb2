import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"

interface PregnancyQuestionProps {
  /** Where its texts stand under "FERTILITY". */
  texts: "SYMPTOMS.MODALS.POSITIVE_TEST" | "PURPOSE.PREGNANCY_CONCEPTION_MODAL"
  isVisible: boolean
  onPress: () => void
  onClose: () => void
}

/** Leads from the cycle to the pregnancy that has just begun, or is recorded already. */
export const PregnancyQuestion = ({
  texts,
  isVisible,
  onPress,
  onClose,
}: PregnancyQuestionProps) => {
  const { t } = useTranslation("translation", { keyPrefix: `FERTILITY.${texts}` })
  return (
    <AlertModal
      isVisible={isVisible}
      onClose={onClose}
      title={t("TITLE")}
      description={t("DESCRIPTION")}
      inlineActions={false}
      primaryAction={{ label: t("CTA"), onPress }}
      secondaryAction={{ label: t("CANCEL"), onPress: onClose }}
    />
  )
}
