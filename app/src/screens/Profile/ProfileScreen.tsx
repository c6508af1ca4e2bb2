/*
 * Shows the profile tab's content: a bar with a button to the settings, and below it a heading
 * with the list of family members. The screen holds no state and loads nothing itself; the list is
 * left to FamilyMembersList.
 */
import { useTranslation } from "react-i18next"
import { SafeAreaView } from "react-native-safe-area-context"
import { NavBar } from "@/design/bars/NavBar"
import { IconButton } from "@/design/IconButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"

import { FamilyMembersList } from "./FamilyMembersList"

/**
 * The settings lie in another navigator, so the target screen is passed as a nested parameter. It
 * needs nothing from the component and so stays outside, with one identity across renders.
 */
const openSettings = () =>
  navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, { screen: SETTINGS_STACK.SETTINGS_SCREEN })

const ProfileScreen = () => {
  const { t } = useTranslation()
  // The bar lies inside the scroll area, so it scrolls away together with the list.
  return (
    <SafeAreaView style={{ flex: 1 }}>
      <Stack.Scroll
        showsVerticalScrollIndicator={false}
        paddingHorizontal={16}
        paddingTop={24}
        paddingBottom={24}
        gap={32}
      >
        <NavBar
          title={t("PROFILE.MY_PROFILE")}
          RightComponent={
            <IconButton
              name="settings"
              variant="secondary"
              testID="settings"
              aria-label={t("SETTINGS.TITLE")}
              onPress={openSettings}
            />
          }
        />
        <Text font="h2" role="heading">
          {t("ADD_KID.BLOCK.NAV_FAMILY_TITLE")}
        </Text>
        <FamilyMembersList />
      </Stack.Scroll>
    </SafeAreaView>
  )
}

export default ProfileScreen
