/*
 * Gives the three tabs in a fixed order, with icons and labels chosen by the user's sex, loss and
 * number of children. The ids stay the same whatever is chosen.
 */
import { useTranslation } from "react-i18next"

import type { IconName } from "@/design/Icon/Icon"
import type { ToolTab } from "@/navigation/toolRegistry"
import { useIsAfterLoss, useIsUserMale, useSelectCurrentChildren } from "@/store/slices/user"

/**
 * Key prefixes; both need the keys PREGNANCY, HEALTH, CHILD and DAILY.
 */
type Texts = "TOOLS.HOME.TABS" | "TOOLS.ALL.CHIP_LIST"

/** What the tools are sorted by, as this user reads it. */
export const useToolTabs = (texts: Texts): { id: ToolTab; icon: IconName; label: string }[] => {
  const { t } = useTranslation("translation", { keyPrefix: texts })
  const isMale = useIsUserMale()
  const isAfterLoss = useIsAfterLoss()
  // Also picks the plural of the label. No child or one gives the icon "person".
  const count = useSelectCurrentChildren().length
  return [
    isMale && !isAfterLoss
      ? { id: "health", icon: "pregnancy", label: t("PREGNANCY") }
      : { id: "health", icon: "health_and_safety", label: t("HEALTH") },
    { id: "children", icon: count > 1 ? "group" : "person", label: t("CHILD", { count }) },
    { id: "daily", icon: "calendar_month", label: t("DAILY") },
  ]
}
