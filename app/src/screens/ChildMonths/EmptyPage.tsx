/*
 * Fills the page of a month without text with an icon and a sentence; `count` puts the month in
 * and lets i18next choose the plural form.
 */
import { useTranslation } from "react-i18next"

import { NoContent } from "@/content/NoContent"

/** Nothing has been written for this month yet. */
export const EmptyPage = ({ ageMonths }: { ageMonths: number }) => {
  const { t } = useTranslation()
  return (
    <NoContent
      iconName="custom:health_pro_shrug"
      title=""
      description={t("CHILD_PROGRESSION.NO_CONTENT", { count: ageMonths })}
      style={{ marginTop: 96, paddingHorizontal: 24 }}
    />
  )
}
