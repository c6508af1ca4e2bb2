/*
 * Lets the user go on with, or decline, the provider identity held in the signup form. Going on
 * replaces this screen with the one for the verification code, so going back doesn't return here.
 * Declining overwrites the provider's token and then opens the login.
 */
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"
import { capitalize } from "@/domain/text"
import { navigate, replace } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { signupFormCreator } from "@/store/slices/signupForm"

const AttachSuggestion = () => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.ATTACH" })
  const dispatch = useAppDispatch()
  // The provider may be unset; the empty default gives capitalize a string in that case too.
  const { provider = "", email, phone } = useAppSelector(state => state.signupForm)

  // Sends the email and phone back as they were read, with an empty token. The dispatch comes
  // before the navigation, so the login opens with the token already cleared.
  const decline = () => {
    // An identity that was declined must not be sent with the next sign-in.
    dispatch(signupFormCreator.addProviderData({ email, phone, providerToken: "" }))
    navigate(ANONYMOUS_STACK.LOGIN)
  }

  return (
    <SafeAreaView style={styles.screen}>
      <Stack grow justify="center" align="center" gap={24}>
        <Icon
          name="custom:health_pro_standing"
          color="accentPrimary"
          size={DEVICE_CONSTANTS.WINDOW_WIDTH / 2}
        />
        <Text font="h2" align="center" role="heading">
          {t("TITLE")}
        </Text>
        <Text align="center">{t("DESCRIPTION", { provider: capitalize(provider) })}</Text>
      </Stack>
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("BUTTON")}
        onPress={() => replace(ANONYMOUS_STACK.VERIFICATION_CODE_SCREEN)}
      />
      <Button variant="ghost" label={t("CANCEL")} onPress={decline} />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, padding: 16, gap: 8 } })

export default AttachSuggestion
