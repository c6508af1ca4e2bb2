import { useTranslation } from "react-i18next"

/** Names a symptom or a mood of the pregnancy's vocabulary. */
export const useItemName = () => {
  const { t } = useTranslation()
  return (item: string) => t(`PREGNANCY_CALENDAR.ADD_SYMPTOM.SYMPTOMS.${item}`)
}
