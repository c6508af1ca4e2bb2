/*
 * Adds an item by its text, for lists and tasks alike. `text` drives the form: undefined shows the
 * button, while a string, even an empty one, shows the field. Submitting hands the trimmed text to
 * `onSubmit`, and success closes the form.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { TextInput } from "@/design/inputs/TextInput"
import { Stack } from "@/design/Stack"

interface AddItemProps {
  addButtonLabel: string
  inputLabel: string
  inputPlaceholder: string
  /** Creates the item. If it fails, the form stays open with the text. */
  onSubmit: (text: string) => Promise<unknown>
}

/** A button that turns into a field for a new item. */
export const AddItem = ({
  addButtonLabel,
  inputLabel,
  inputPlaceholder,
  onSubmit,
}: AddItemProps) => {
  const { t } = useTranslation()
  const [text, setText] = useState<string>()
  const [wasLeft, setWasLeft] = useState(false)
  const [isLoading, setIsLoading] = useState(false)
  // Resets `wasLeft` too, or the field would show its error as soon as it is opened again.
  const close = () => {
    setText(undefined)
    setWasLeft(false)
  }

  if (text === undefined)
    return (
      <Button
        variant="ghost"
        size="lg"
        leftIcon={{ name: "add_circle_fill" }}
        label={addButtonLabel}
        onPress={() => setText("")}
      />
    )

  const title = text.trim()
  // A blank field counts as an error only after it has lost focus, not while the user is about to
  // type.
  const isMissing = wasLeft && !title
  const submit = async () => {
    // The keyboard's submit key gets here without passing the button, so blank text and a second
    // submission have to be stopped here as well.
    if (!title || isLoading) return
    setIsLoading(true)
    // The failure has been shown already.
    await onSubmit(title).then(close, () => {})
    // Reached after a failure too, because the empty handler above absorbs the rejection. The
    // field can then be edited and sent again.
    setIsLoading(false)
  }
  return (
    <FormInputWrapper
      label={inputLabel}
      isError={isMissing}
      additionalInfo={isMissing ? t("JOURNALING.TODO.ADD_TASK.ERRORS.required") : undefined}
    >
      <Stack.Row gap={8} align="center">
        <TextInput
          autoFocus
          value={text}
          onChangeText={setText}
          onBlur={() => setWasLeft(true)}
          onSubmitEditing={submit}
          editable={!isLoading}
          isError={isMissing}
          placeholder={inputPlaceholder}
          accessibilityLabel={inputLabel}
          rightAction={{
            type: "icon",
            name: "close",
            "aria-label": t("COMMON.CLOSE"),
            disabled: isLoading,
            onPress: close,
          }}
          style={{ flex: 1 }}
        />
        <Button
          size="lg"
          label={t("JOURNALING.TODO.ADD_TASK.LIST_INPUT.CTA")}
          disabled={!title}
          isLoading={isLoading}
          onPress={submit}
        />
      </Stack.Row>
    </FormInputWrapper>
  )
}
