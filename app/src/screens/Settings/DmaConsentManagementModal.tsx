/*
 * Shows the advertising consent in an alert with two switches. The state comes in as a prop, and a
 * switch dispatches its change to the store at once, so the new value returns through the parent.
 * There is nothing to save on closing.
 */
import { useTranslation } from "react-i18next"
import { Toggle } from "@/design/inputs/Toggle"
import { AlertModal } from "@/design/overlays/AlertModal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useAppDispatch } from "@/store/hooks"
import { type DmaConsentState, updateGranularSettings } from "@/store/slices/dmaConsent"

interface DmaConsentManagementModalProps {
  isVisible: boolean
  /**
   * Has to come from the store: the switches keep no value of their own and would not move
   * otherwise.
   */
  state: DmaConsentState
  onClose: () => void
}

interface SwitchRowProps {
  label: string
  value: boolean
  onChange: (value: boolean) => void
}

/**
 * The label is used twice, as visible text and as the accessible name of the toggle, which the
 * text beside it wouldn't give. The rest, value and onChange, goes to the toggle unchanged.
 */
const SwitchRow = ({ label, ...toggle }: SwitchRowProps) => (
  <Stack.Row align="center" gap={16}>
    <Text grow>{label}</Text>
    <Toggle {...toggle} accessibilityLabel={label} />
  </Stack.Row>
)

/** Lets the user change what advertising services may do with the data. */
export const DmaConsentManagementModal = ({
  isVisible,
  state: { preference, granularSettings },
  onClose,
}: DmaConsentManagementModalProps) => {
  const { t } = useTranslation("translation", {
    keyPrefix: "SETTINGS.INFORMATION.DMA_CONSENT_MANAGEMENT_MODAL",
  })
  const dispatch = useAppDispatch()
  // Stays below the hooks, which have to run in the same order at each render.
  if (!isVisible) return null

  // The heading is part of the description, as are the switches. Without a preference the text is
  // that of NOT_ANSWERED. Each switch sends only its own field, so the other isn't overwritten
  // with a value from an earlier render.
  return (
    <AlertModal
      isVisible
      onClose={onClose}
      inlineActions={false}
      title=""
      primaryAction={{ label: t("CLOSE"), onPress: onClose }}
      description={
        <Stack alignSelf="stretch" gap={16}>
          <Text font="h1" role="heading">
            {t("TITLE")}
          </Text>
          <Text>{t(`DESCRIPTION.${preference?.status ?? "NOT_ANSWERED"}`)}</Text>
          <Text>{t("INTRO_TEXT")}</Text>
          <Text font="h4">{t("ADVANCED_TITLE")}</Text>
          <SwitchRow
            label={t("PERSONALIZATION_LABEL")}
            value={granularSettings.adPersonalization}
            onChange={adPersonalization => dispatch(updateGranularSettings({ adPersonalization }))}
          />
          <SwitchRow
            label={t("USER_DATA_LABEL")}
            value={granularSettings.adUserData}
            onChange={adUserData => dispatch(updateGranularSettings({ adUserData }))}
          />
        </Stack>
      }
    />
  )
}
