/*
 * Shows a fixed icon with a translated title and description. It takes no props, so the wording is
 * the same wherever it is used.
 */
import { useTranslation } from "react-i18next"

import { NoContent } from "@/content/NoContent"
import { Stack } from "@/design/Stack"

export const FoodDiversificationEmptyList = () => {
  const { t } = useTranslation("translation", { keyPrefix: "FOOD_DIVERSIFICATION.EMPTY_LIST" })
  return (
    <Stack grow justify="center" paddingTop={48}>
      <NoContent
        iconName="custom:health_pro_shrug"
        title={t("TITLE")}
        description={t("DESCRIPTION")}
      />
    </Stack>
  )
}
