/*
 * Shows a multiline input under a translated heading that also serves as its accessibility label,
 * unless the caller's properties, which are spread last, bring another.
 */
import { useTranslation } from "react-i18next"

import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import {
  MultilineTextInput,
  type MultilineTextInputProps,
} from "@/design/inputs/MultilineTextInput"

export const NoteField = (props: MultilineTextInputProps) => {
  const { t } = useTranslation()
  const label = t("JOURNALING.ADD_NOTE")
  return (
    <FormInputWrapper label={label} labelType="heading">
      <MultilineTextInput accessibilityLabel={label} {...props} />
    </FormInputWrapper>
  )
}
