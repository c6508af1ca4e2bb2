/*
 * Confirms that the password was changed and offers a button to the login. It sends no request and
 * reads no parameters, as `ResetPasswordScreen` comes here only after the reset has succeeded.
 */
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Icon } from "@/design/Icon/Icon"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"

/**
 * No session is opened here; the user still has to sign in with the new password.
 */
const SuccessResetPasswordScreen = () => {
  // The prefix goes before each key below, so `TITLE` is looked up as
  // `AUTH.FORGOT_PASSWORD.SUCCESS.TITLE`.
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.FORGOT_PASSWORD.SUCCESS" })
  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, margin: 16 }}>
      <NavBar title={t("TITLE")} />
      <Stack grow align="center" justify="center" gap={16}>
        <Icon name="check_circle_fill" size={50} />
        <Text font="h2" align="center">
          {t("VALIDATION_MSG")}
        </Text>
        <Text align="center">{t("REDIRECTION_MSG")}</Text>
      </Stack>
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("BUTTON")}
        onPress={() => navigate(ANONYMOUS_STACK.LOGIN)}
      />
    </KeyboardAvoidingSafeScrollView>
  )
}

export default SuccessResetPasswordScreen
