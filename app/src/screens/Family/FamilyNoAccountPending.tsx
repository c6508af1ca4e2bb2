import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useGetQRCode } from "@/api/family"
import { Button } from "@/design/Button"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { TextInput } from "@/design/inputs/TextInput"
import { Stack } from "@/design/Stack"
import { EMAIL_PATTERN } from "../SignIn/emailField"
import { Separator } from "../shared/Separator"
import { QRCodeModal } from "./QRCodeModal"

interface FamilyNoAccountPendingProps {
  /** Receives the address as it was typed. */
  onShareAccount: (text: string) => void
  isSubmitting: boolean
}

/** The two ways to invite a co-parent. */
export const FamilyNoAccountPending = ({
  onShareAccount,
  isSubmitting,
}: FamilyNoAccountPendingProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FAMILY_ACCOUNT" })
  const { t: tForm } = useTranslation("translation", { keyPrefix: "FORM.HOOK_FORMS_ERROR" })
  const [text, setText] = useState("")
  const [isRefused, setIsRefused] = useState(false)
  const [isCodeShown, setIsCodeShown] = useState(false)
  const { data: code } = useGetQRCode()

  const type = (typed: string) => {
    setText(typed)
    setIsRefused(false)
  }

  const share = () => {
    if (EMAIL_PATTERN.test(text)) onShareAccount(text)
    else setIsRefused(true)
  }

  return (
    <Stack grow justify="space-between" gap={24}>
      <Stack gap={24}>
        <FormInputWrapper
          label={t("EMAIL")}
          isError={isRefused}
          additionalInfo={isRefused ? tForm("INCORRECT_EMAIL_FORMAT") : t("DESCRIPTION")}
        >
          <TextInput
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            value={text}
            isError={isRefused}
            onChangeText={type}
            onSubmitEditing={share}
            placeholder={t("PLACEHOLDER")}
            accessibilityLabel={t("EMAIL")}
            testID="coparentEmail"
          />
        </FormInputWrapper>
        {code && (
          <>
            <Separator />
            <Button
              variant="secondary"
              label={t("QR_CODE_SHARE")}
              isLoading={isSubmitting}
              onPress={() => setIsCodeShown(true)}
            />
            <QRCodeModal
              isVisible={isCodeShown}
              onClose={() => setIsCodeShown(false)}
              value={code.invite ?? ""}
            />
          </>
        )}
      </Stack>
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("SHARE")}
        isLoading={isSubmitting}
        disabled={!text.trim()}
        onPress={share}
      />
    </Stack>
  )
}
