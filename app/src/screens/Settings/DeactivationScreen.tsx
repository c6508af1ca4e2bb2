/*
 * Asks the user to tick three statements before the account can be closed. The form's validity
 * unlocks the button, and a submit runs the deactivation. Cancel just goes back.
 */
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { CheckboxForm } from "@/design/inputs/CheckboxForm"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Stack } from "@/design/Stack"
import { goBack } from "@/navigation/navigate"

import { useAccountDeactivate } from "../SignIn/useAccountDeactivate"

/**
 * Each name is a form field and, in capitals, the key of its label: "access" reads ACCESS. A new
 * statement also needs a default value below and a translation.
 */
const STATEMENTS = ["access", "content", "tools"] as const

/** Closes the account once the user has confirmed what that means. */
const DeactivationScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "SETTINGS.DEACTIVATION" })
  // Validating on change lets the button follow each tick. All start unticked, so the form starts
  // out invalid.
  const { control, handleSubmit, formState } = useForm({
    mode: "onChange",
    defaultValues: { access: false, content: false, tools: false },
  })
  // The promise of mutateAsync is returned to handleSubmit, which keeps isSubmitting true until
  // the call ends. The catch keeps a failure from becoming an unhandled rejection.
  const { mutateAsync: deactivate } = useAccountDeactivate()
  // The general popup shows the failure.
  const submit = handleSubmit(() => deactivate().catch(() => {}))

  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, padding: 24, gap: 24 }}>
      <NavBar title={t("TITLE")} />
      <Stack grow gap={16}>
        {STATEMENTS.map(name => (
          <CheckboxForm
            key={name}
            name={name}
            control={control}
            label={t(name.toUpperCase())}
            rules={{ validate: isTicked => isTicked || t("ERROR") }}
          />
        ))}
      </Stack>
      <Stack gap={8}>
        <Button
          size="lg"
          alignSelf="stretch"
          label={t("BUTTON")}
          disabled={!formState.isValid}
          isLoading={formState.isSubmitting}
          onPress={submit}
        />
        <Button variant="ghost" color="danger" label={t("CANCEL")} onPress={goBack} />
      </Stack>
    </KeyboardAvoidingSafeScrollView>
  )
}

export default DeactivationScreen
