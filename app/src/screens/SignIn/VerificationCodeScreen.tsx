/*
 * Asks for the code of the second factor. The state and the requests are in `useSecondFactor`, and
 * the screen draws its values and passes input back. A code can come from the field or from
 * `useSmsCode`, and both get the same `enterCode`. `isBackup` switches the message and the lower
 * button between a code by text message and one by e-mail.
 */
import { useRef } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { canGoBack, goBack, navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"

import { useFocusField } from "../shared/useFocusField"
import { CodeField } from "./CodeField"
import { CODE_LENGTH, useSecondFactor } from "./useSecondFactor"
import { useSmsCode } from "./useSmsCode"

/**
 * Gives the back button of the bar a target even if this is the only screen.
 */
const leave = () => (canGoBack() ? goBack() : navigate(ANONYMOUS_STACK.LOGIN))

const VerificationCodeScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.VERIFICATION_CODE" })
  // Empty until `CodeField` is mounted, which is why the hook gets the ref and not the field
  // itself.
  const field = useRef<{ focus: () => void }>(null)
  useFocusField(field)
  const factor = useSecondFactor()
  // Gets the same flag that freezes the field while a code is being checked.
  useSmsCode(factor.enterCode, factor.isChecking)
  // Used twice, as the visible text and as the label of the field, so the two can't differ. An
  // unknown phone number leaves its place in the text empty.
  const message = factor.isBackup ? t("BACKUP_MSG") : t("MSG", { phoneNumber: factor.phone ?? "" })

  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, margin: 16, gap: 32 }}>
      <NavBar title={t("TITLE")} onBackPress={leave} />
      <Text align="center">{message}</Text>
      <Stack gap={16}>
        <CodeField
          ref={field}
          length={CODE_LENGTH}
          value={factor.code}
          onChange={factor.enterCode}
          isFrozen={factor.isChecking}
          label={message}
        />
        {/* Always takes its line, so that nothing below moves. */}
        <Text align="center" color="danger" aria-live="polite" style={{ minHeight: 20 }}>
          {factor.errorText}
        </Text>
      </Stack>
      {factor.isBackup ? (
        <Button
          variant="ghost"
          label={t("BACKUP_EMAIL_LINK")}
          isLoading={factor.isBusy}
          onPress={factor.sendMail}
        />
      ) : (
        <Stack align="center" gap={4}>
          <Text color="secondary">{t("LINK_TITLE")}</Text>
          <Button
            variant="ghost"
            label={t("LINK")}
            disabled={factor.isResendLocked}
            isLoading={factor.isBusy}
            onPress={factor.resendSms}
          />
        </Stack>
      )}
    </KeyboardAvoidingSafeScrollView>
  )
}

export default VerificationCodeScreen
