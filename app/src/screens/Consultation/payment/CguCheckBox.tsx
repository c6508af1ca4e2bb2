/*
 * Lets the user accept the terms before paying, with links to the terms and the privacy policy
 * inside the label. The parent holds both the tick and the error, so this component keeps no
 * state.
 */
import { useTranslation } from "react-i18next"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { Checkbox } from "@/design/inputs/Checkbox"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"

interface CguCheckBoxProps {
  checked: boolean
  isError: boolean
  onChange: () => void
}

export const CguCheckBox = ({ checked, isError, onChange }: CguCheckBoxProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "PAYMENT" })
  const color = isError ? "danger" : "primary"
  // Takes the colour of the sentence around it, so an error marks the links as well.
  const link = (label: string, slug: string) => (
    <Text
      font="bodyMdBold"
      color={color}
      decorationLine="underline"
      role="link"
      onPress={() => navigate(COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN, { slug })}
    >
      {label}
    </Text>
  )
  // The label is the whole sentence as one string, while the children show the same four parts
  // with links. Keep the parts and their order the same in both.
  return (
    <Checkbox
      checked={checked}
      isError={isError}
      onChange={onChange}
      label={[t("CGV_TEXT_1"), t("CGU"), t("CGV_TEXT_3"), t("PRIVACY_POLICY")].join("")}
    >
      <Text color={color} style={{ flex: 1 }}>
        {t("CGV_TEXT_1")}
        {link(t("CGU"), StaticContentsSlug.cgu)}
        {t("CGV_TEXT_3")}
        {link(t("PRIVACY_POLICY"), StaticContentsSlug.privacy)}
      </Text>
    </Checkbox>
  )
}
