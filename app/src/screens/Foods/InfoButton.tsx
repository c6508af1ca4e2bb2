/*
 * Offers the guide as an icon button, opened without a childId because its content doesn't depend
 * on the child.
 */
import { useTranslation } from "react-i18next"

import { IconButton } from "@/design/IconButton"
import { JOURNALING_STACK } from "@/navigation/routes"
import { openTool } from "@/trackers/openTool"

/** Leads to the guide on starting solid foods. */
export const InfoButton = () => {
  // The icon has no visible text, so the guide's title serves as its accessible name.
  const { t } = useTranslation()
  return (
    <IconButton
      name="info"
      variant="ghost"
      aria-label={t("FOOD_DIVERSIFICATION.INFORMATION.TITLE")}
      onPress={() => openTool(JOURNALING_STACK.FOOD_DIVERSIFICATION_INFORMATION_SCREEN)}
    />
  )
}
