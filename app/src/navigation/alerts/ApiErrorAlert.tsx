/*
 * Shows one modal for two conditions kept in the store, a lost network and a bad gateway. Closing
 * it and pressing its button dispatch the same hide action.
 */
import { useTranslation } from "react-i18next"

import { AlertModal } from "@/design/overlays/AlertModal"
import { useAppDispatch, useAppSelector } from "@/store/hooks"
import { ApiErrorAlertCreators } from "@/store/slices/apiError"

/** Tells that the network is gone or the service is being updated. */
export const ApiErrorAlert = () => {
  const { t } = useTranslation("translation", { keyPrefix: "API_ERROR" })
  const dispatch = useAppDispatch()
  const noNetwork = useAppSelector(({ apiError }) => apiError.noNetwork)
  // One true flag among the entries is enough. The selector returns a boolean, so changes that
  // leave the answer the same cause no redraw.
  const isDeploying = useAppSelector(({ apiError }) =>
    Object.values(apiError.badGateway).includes(true),
  )
  const hide = () => dispatch(ApiErrorAlertCreators.apiErrorAlertHide())

  // If both conditions hold, the deployment texts win over the network ones.
  return (
    <AlertModal
      isVisible={noNetwork || isDeploying}
      onClose={hide}
      pictogram={{ name: "Lightning" }}
      title={t(isDeploying ? "IS_DEPLOYING.TITLE" : "NO_NETWORK.TITLE")}
      description={t(isDeploying ? "IS_DEPLOYING.MSG" : "NO_NETWORK.MSG")}
      primaryAction={{ label: t("RETRY"), onPress: hide }}
    />
  )
}
