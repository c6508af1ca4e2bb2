import { useRoute } from "@react-navigation/native"
import { useTranslation } from "react-i18next"
import { SafeAreaView } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { Pictogram } from "@/design/Pictogram/Pictogram"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { canGoBack, goBack, replace } from "./navigate"
import { NAVIGATOR_NAMES, TAB_NAMES } from "./routes"

const TABS: string[] = Object.values(TAB_NAMES)

const leave = () => {
  if (canGoBack()) goBack()
  else replace(NAVIGATOR_NAMES.TAB_BAR_NAVIGATOR)
}

/** Stands in for every route whose screen isn't built yet. */
export const MissingScreen = () => {
  const { t } = useTranslation()
  const { name } = useRoute()
  return (
    <SafeAreaView style={{ flex: 1 }} testID="missingScreen">
      <Stack grow paddingHorizontal={16} paddingTop={24}>
        {!TABS.includes(name) && <NavBar onBackPress={leave} />}
        <Stack grow align="center" justify="center" gap={16}>
          <Pictogram name="ChickInEgg" accent="lilac" size={96} />
          <Text font="h2" align="center">
            {t("GLOBAL.NO_RESOURCE.TITLE_INCOMING")}
          </Text>
        </Stack>
      </Stack>
    </SafeAreaView>
  )
}
