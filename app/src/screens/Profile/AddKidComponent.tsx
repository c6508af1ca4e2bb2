/*
 * Puts a navigation bar and a scroll view that makes room for the keyboard around
 * KidFormController. The form does the work; this component forwards its props and reports the
 * saved child.
 */
import { useTranslation } from "react-i18next"
import { NavBar, type NavBarProps } from "@/design/bars/NavBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import type { Kid } from "@/domain/user"

import { formScreenStyles } from "../shared/formScreenStyles"
import { KidFormController, type KidFormControllerProps } from "./KidFormController"

/**
 * The form's onSuccess is left out because it is set here from onKidSubmit; the remaining form
 * props pass through as they are.
 */
type AddKidComponentProps = Omit<KidFormControllerProps, "onSuccess"> &
  Pick<NavBarProps, "noIcon" | "onBackPress"> & {
    onKidSubmit: (saved: Kid) => void
  }

/** The screen around a child's form. */
export const AddKidComponent = ({
  onKidSubmit,
  noIcon,
  onBackPress,
  ...formProps
}: AddKidComponentProps) => {
  const { t } = useTranslation()
  return (
    <KeyboardAvoidingSafeScrollView style={formScreenStyles.container}>
      <NavBar title={t("SETTINGS.KIDS.EDIT")} noIcon={noIcon} onBackPress={onBackPress} />
      <KidFormController {...formProps} onSuccess={onKidSubmit} />
    </KeyboardAvoidingSafeScrollView>
  )
}
