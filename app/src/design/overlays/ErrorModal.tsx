/*
 * Fills an `AlertModal` with a pictogram, translated texts and a button that calls `onClose`;
 * these come after the spread props, so a caller can't replace them.
 */
import { useTranslation } from "react-i18next"
import { AlertModal, type AlertModalProps } from "./AlertModal"

/** Tells the user that a request failed. */
const ErrorModal = (props: Omit<AlertModalProps, "title">) => {
  const { t } = useTranslation()
  return (
    <AlertModal
      {...props}
      pictogram={{ name: "Lightning" }}
      title={t("ERROR_MODAL.TITLE")}
      description={t("ERROR_MODAL.MSG")}
      primaryAction={{ label: t("ERROR_MODAL.BACK"), onPress: props.onClose }}
    />
  )
}

export default ErrorModal
