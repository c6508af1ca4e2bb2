import { useTranslation } from "react-i18next"

import { NavBar } from "@/design/bars/NavBar"
import { Stack } from "@/design/Stack"

/** How the user's cycle stands, and all that is known about it. */
const FertilityScreen = () => {
  const { t } = useTranslation()
  return (
    <Stack padding={24}>
      <NavBar title={t("FERTILITY.NAVBAR")} />
    </Stack>
  )
}

export default FertilityScreen
