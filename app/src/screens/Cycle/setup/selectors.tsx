/*
 * Draws the two-option pickers for the purpose and the mode of the cycle preferences. Both are
 * thin wrappers around `SelectorUI`, which stacks a heading, a `DualSelector` and an explanation
 * of the chosen option. They hold no state: the caller gets the new value through `onChange` and
 * has to pass it back for it to show.
 */
import { useTranslation } from "react-i18next"
import type { StyleProp, ViewStyle } from "react-native"

import { DualSelector, type DualSelectorProps } from "@/design/inputs/DualSelector"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import type { CyclePreferencesMode, CyclePreferencesPurpose } from "@/domain/cycle"

interface SelectorLook {
  style?: StyleProp<ViewStyle>
  selectorContainerStyle?: StyleProp<ViewStyle>
}

type SelectorUIProps<Value extends string> = SelectorLook &
  Pick<DualSelectorProps<Value>, "options" | "value" | "onChange"> & {
    title: string
    /** Explains the chosen option. */
    label?: string
  }

/**
 * Whatever isn't taken out here goes on to `DualSelector`, which also gets the title as its
 * accessibility label. The explanation is at least 40 high, so switching between texts that fit
 * into that height doesn't move the content below.
 */
const SelectorUI = <Value extends string>({
  style,
  selectorContainerStyle,
  title,
  label,
  ...selector
}: SelectorUIProps<Value>) => (
  <Stack gap={16} style={style}>
    <Text font="h3" role="heading">
      {title}
    </Text>
    <Stack gap={12}>
      <DualSelector {...selector} accessibilityLabel={title} style={selectorContainerStyle} />
      {label && (
        <Text font="bodySm" style={{ minHeight: 40 }}>
          {label}
        </Text>
      )}
    </Stack>
  </Stack>
)

interface PurposeSelectorProps extends SelectorLook {
  selectedPurpose?: CyclePreferencesPurpose
  onChange: (purpose: CyclePreferencesPurpose) => void
}

/**
 * The explanation's key is built from the value, so TRACKING reads TRACKING_DESCRIPTION, and a
 * further purpose would need such a text too. With nothing chosen the label is undefined and no
 * explanation is drawn.
 */
export const PurposeSelector = ({ selectedPurpose, ...props }: PurposeSelectorProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SETTINGS.PURPOSE" })
  return (
    <SelectorUI<CyclePreferencesPurpose>
      {...props}
      title={t("TITLE")}
      label={selectedPurpose && t(`${selectedPurpose}_DESCRIPTION`)}
      value={selectedPurpose}
      options={[
        { value: "TRACKING", label: t("TRACKING"), icon: "laps" },
        { value: "CONCEPTION", label: t("CONCEPTION"), icon: "pregnancy" },
      ]}
    />
  )
}

interface ModeSelectorProps {
  style?: StyleProp<ViewStyle>
  selectedMode?: CyclePreferencesMode
  onChange: (mode: CyclePreferencesMode) => void
}

export const ModeSelector = ({ selectedMode, ...props }: ModeSelectorProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FERTILITY.SETTINGS.MODE" })
  return (
    <SelectorUI<CyclePreferencesMode>
      {...props}
      title={t("TITLE")}
      label={selectedMode && t(`${selectedMode}_DESCRIPTION`)}
      value={selectedMode}
      options={[
        { value: "MANUAL", label: t("MANUAL"), icon: "search" },
        { value: "PREDICTION", label: t("PREDICTION"), icon: "wand_stars" },
      ]}
    />
  )
}
