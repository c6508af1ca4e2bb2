import { useTranslation } from "react-i18next"

import { getFailureKey } from "@/api/http/failureTexts"

import { AlertModal, type AlertModalProps } from "./AlertModal"

interface ErrorModalProps extends Omit<AlertModalProps, "title"> {
  /** What went wrong: a lost network is told as such. */
  failure?: unknown
}

/** Tells that a request failed. */
const ErrorModal = ({ failure, ...props }: ErrorModalProps) => {
  const { t } = useTranslation()
  return (
    <AlertModal
      {...props}
      pictogram={{ name: "Lightning" }}
      title={t("ERROR_MODAL.TITLE")}
      description={t(getFailureKey(failure, "ERROR_MODAL.MSG"))}
      primaryAction={{ label: t("ERROR_MODAL.BACK"), onPress: props.onClose }}
    />
  )
}

export default ErrorModal
