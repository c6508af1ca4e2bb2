/*
 * Shows a wheel in a bottom sheet and reports a value only when it is confirmed. Until then the
 * turned value lives in `Wheel`, so closing the sheet in another way tells the caller nothing.
 * Children are placed between the wheel and the confirming button, where `NumberPickerButton` puts
 * its secondary choice.
 */
import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useLoadedState } from "@/design/useLoadedState"
import { WheelPicker } from "@/trackers/entry/WheelPicker/WheelPicker"
import type { WheelValue } from "@/trackers/entry/WheelPicker/wheelMath"

type WheelPickerModalProps = PropsWithChildren<{
  isVisible: boolean
  onClose: () => void
  values: readonly WheelValue[]
  initialValue?: WheelValue
  /** Receives the value once it is confirmed. */
  onChange: (value: WheelValue) => void
  title: string
  unit?: string
  ctaLabel?: string
}>

/**
 * Without an initial value both the wheel and the state start at the first option, so confirming
 * at once reports what is shown.
 */
const Wheel = ({
  onClose,
  values,
  initialValue = values[0],
  onChange,
  title,
  unit,
  ctaLabel,
  children,
}: Omit<WheelPickerModalProps, "isVisible">) => {
  const { t } = useTranslation()
  // Holds the pending value. It shares its start with the wheel's `defaultValue`, and the two must
  // stay the same.
  const [value, setValue] = useLoadedState(initialValue)
  return (
    <Stack gap={12} padding={24} paddingTop={0} align="center">
      <Text font="h3" align="center" role="heading">
        {title}
      </Text>
      <WheelPicker
        values={values}
        defaultValue={initialValue}
        onChange={setValue}
        unit={unit}
        accessibilityLabel={title}
      />
      {children}
      <Button
        size="lg"
        alignSelf="stretch"
        label={ctaLabel ?? t("COMMON.VALIDATE")}
        onPress={() => {
          // The value is reported before the close, so the caller has it by the time `onClose`
          // runs.
          onChange(value)
          onClose()
        }}
      />
    </Stack>
  )
}

/** Chooses one of many values on a wheel. */
export const WheelPickerModal = ({ isVisible, ...props }: WheelPickerModalProps) => (
  <BottomSheet isVisible={isVisible} onClose={props.onClose}>
    <Wheel {...props} />
  </BottomSheet>
)
