/*
 * Draws the consent check boxes and the legal texts, whose links open static pages. The links
 * share `LegalLink`, which either navigates directly or leaves a sheet first, depending on whether
 * `onActionPress` is given. The check boxes get their props from the caller, so no consent is
 * stored here.
 */
import { useTranslation } from "react-i18next"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { Checkbox, type SmallCheckboxProps } from "@/design/inputs/Checkbox"
import { Stack } from "@/design/Stack"
import { Text, type TextProps } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import { ANONYMOUS_STACK } from "@/navigation/routes"

import { leaveSheet } from "../shared/leaveSheet"

export const goToLegal = (slug: string) =>
  navigate(ANONYMOUS_STACK.STATIC_CONTENTS_SCREEN, { slug })

type LegalLinkProps = Pick<TextProps, "font" | "color" | "children"> & {
  slug: string
  /** Closes the sheet around the link. */
  onActionPress?: () => void
}

/**
 * The spread comes after the default font, so a caller can replace it, but before `role` and
 * `onPress`, which stay those of a link.
 */
const LegalLink = ({ slug, onActionPress, ...props }: LegalLinkProps) => (
  <Text
    font="bodyMdBold"
    {...props}
    role="link"
    onPress={() =>
      onActionPress ? leaveSheet(onActionPress, () => goToLegal(slug)) : goToLegal(slug)
    }
  />
)

export const CheckBoxLegal = ({
  isError,
  onActionPress,
  ...props
}: SmallCheckboxProps & Pick<LegalLinkProps, "onActionPress">) => {
  const { t } = useTranslation("translation", { keyPrefix: "PAYMENT" })
  const color = isError ? "danger" : "primary"
  // Split so that the second and the fourth piece can be links, while the joined string labels the
  // whole box. Nothing is put between the pieces, so blanks have to be part of the translations.
  const pieces = [t("CGV_TEXT_1"), t("CGU"), t("CGV_TEXT_3"), t("PRIVACY_POLICY")]
  // Without `as const` the colour would widen from its two literals to a plain string.
  const link = { color, onActionPress } as const
  return (
    <Stack gap={4}>
      <Checkbox {...props} isError={isError} label={pieces.join("")}>
        <Text grow color={color}>
          {pieces[0]}
          <LegalLink {...link} slug={StaticContentsSlug.cgu}>
            {pieces[1]}
          </LegalLink>
          {pieces[2]}
          <LegalLink {...link} slug={StaticContentsSlug.privacy}>
            {pieces[3]}
          </LegalLink>
        </Text>
      </Checkbox>
      {isError && (
        <Text font="bodySm" color="danger" role="alert">
          {t("ACCEPT_FIRST")}
        </Text>
      )}
    </Stack>
  )
}

export const CheckBoxNewsletter = (props: SmallCheckboxProps) => {
  const { t } = useTranslation()
  return <Checkbox {...props} label={t("AUTH.SIGN_UP.CHECKBOX_NEWS")} />
}

/**
 * Takes `onActionPress` so that it can stand in a sheet, which its link then leaves before the
 * page opens.
 */
export const LegalText = ({ onActionPress }: Pick<LegalLinkProps, "onActionPress">) => {
  const { t } = useTranslation()
  return (
    <Text font="bodyXs">
      {t("AUTH.SIGN_UP.LEGAL")}
      <LegalLink font="bodyXsBold" slug={StaticContentsSlug.privacy} onActionPress={onActionPress}>
        {`${t("GLOBAL.LEGAL.PRIVACY")}.`}
      </LegalLink>
    </Text>
  )
}

/** Tells that continuing means accepting the terms. */
export const CGU = () => {
  // The links get no `onActionPress` and so navigate without closing a sheet. JSX drops the line
  // breaks between the pieces, which is why the blanks are written inside the link texts.
  const { t } = useTranslation("translation", { keyPrefix: "AUTH.SIGN_UP" })
  return (
    <Text font="bodySm" color="secondary" align="center">
      {t("CGU_CGC_TEXT1")}
      <LegalLink font="bodySmBold" slug={StaticContentsSlug.cgu}>
        {`${t("CGU_CGC_TEXT2")} `}
      </LegalLink>
      {t("CGU_CGC_TEXT3")}
      <LegalLink font="bodySmBold" slug={StaticContentsSlug.privacy}>
        {` ${t("CGU_CGC_TEXT4")}`}
      </LegalLink>
    </Text>
  )
}
