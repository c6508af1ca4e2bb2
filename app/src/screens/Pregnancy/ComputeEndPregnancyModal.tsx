/*
 * Lets the user work out a due day from another day, by one of two methods, and hands the result
 * back. METHODS holds the bounds and both conversions of a method. The modal looks up the chosen
 * entry, turns the current due day back into a day to start from, and converts the day that is
 * picked into a new due day. Until a day is picked there is no result, and the confirming button
 * stays disabled. Nothing is stored here: the caller gets the due day and the method through
 * onConfirm, after which the modal asks to be closed.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { StyleSheet } from "react-native"

import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { DatePicker } from "@/design/inputs/DatePicker"
import { DualSelector } from "@/design/inputs/DualSelector"
import { FormInputWrapper } from "@/design/inputs/FormInputWrapper"
import { LinearGradient } from "@/design/LinearGradient"
import { SafeAreaModal } from "@/design/overlays/Modal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { colorTokens } from "@/design/tokens"
import { localDate } from "@/domain/dates"
import {
  computeEndPregnancyFromPeriod,
  computeEndPregnancyFromPregnancyStart,
  computePeriodFromEndPregnancy,
  computePregnancyStartFromEndPregnancy,
  getMaximumPeriodDate,
  getMaximumPregnancyStartDate,
  getMinimumPeriodDate,
  getMinimumPregnancyStartDate,
  PREGNANCY_ADD_METHOD,
} from "@/domain/dueDates"
import { toMidSentence } from "@/domain/text"
import { useLocale } from "@/store/localeHooks"

const { LAST_PERIOD, PREGNANCY_START } = PREGNANCY_ADD_METHOD
/**
 * METHODS is indexed with this type without a check, so a method added here needs an entry there.
 */
export type ComputeMethod = typeof LAST_PERIOD | typeof PREGNANCY_START

/**
 * The entries have the same shape, so the modal can use either without branching. fromDueDay and
 * toDueDay are the two directions of one method and must stay a matching pair, or the proposed day
 * would not belong to the due day. The label is the last part of a translation key, not a text to
 * show.
 */
const METHODS = {
  [LAST_PERIOD]: {
    label: "LAST_PERIOD",
    icon: "laps",
    getMinimum: getMinimumPeriodDate,
    getMaximum: getMaximumPeriodDate,
    fromDueDay: computePeriodFromEndPregnancy,
    toDueDay: computeEndPregnancyFromPeriod,
  },
  [PREGNANCY_START]: {
    label: "PREGNANCY_START",
    icon: "pregnancy",
    getMinimum: getMinimumPregnancyStartDate,
    getMaximum: getMaximumPregnancyStartDate,
    fromDueDay: computePregnancyStartFromEndPregnancy,
    toDueDay: computeEndPregnancyFromPregnancyStart,
  },
} as const

interface ComputeTermMethodBlockProps {
  method: ComputeMethod
  setMethod: (method: ComputeMethod) => void
}

export const ComputeTermMethodBlock = ({ method, setMethod }: ComputeTermMethodBlockProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "PROFILE.PREGNANCY.COMPUTE" })
  const options = ([LAST_PERIOD, PREGNANCY_START] as const).map(value => ({
    value,
    label: t(METHODS[value].label),
    icon: METHODS[value].icon,
  }))
  return <DualSelector options={options} value={method} onChange={setMethod} />
}

const { primary } = colorTokens.accent.lilac
/**
 * The same colour fades from full opacity to 0.4. The array is made once, outside the component,
 * so renders share it.
 */
const GRADIENT = [
  { offset: "0%", stopColor: primary, stopOpacity: "1" },
  { offset: "100%", stopColor: primary, stopOpacity: "0.4" },
]

/**
 * The gradient comes first and fills the box, so the texts are drawn over it, and the hidden
 * overflow cuts it to the rounded corners. As a polite live region, the box lets a screen reader
 * tell a new result without interrupting. In English, the fifth of March 2025 reads "05 March
 * 2025".
 */
const Result = ({ dueDay }: { dueDay: string }) => {
  const { t } = useTranslation()
  return (
    <Stack radius="lg" overflow="hidden" padding={24} gap={8} align="center" aria-live="polite">
      <LinearGradient horizontal config={GRADIENT} style={StyleSheet.absoluteFill} />
      <Text font="bodyMdBold">{t("PROFILE.PREGNANCY.COMPUTE.RESULT")}</Text>
      <Text font="h1">{localDate(dueDay).format("DD MMMM YYYY")}</Text>
    </Stack>
  )
}

export interface ComputeEndPregnancyModalProps {
  isVisible: boolean
  onClose: () => void
  /** The current due day. */
  expectedEnd: string
  /**
   * Called before onClose, with the method by which the day was computed. A caller that needs just
   * the day can pass a function of one argument.
   */
  onConfirm: (dueDay: string, method: ComputeMethod) => void
}

/** Computes the due day from the last period or the start of the pregnancy. */
export const ComputeEndPregnancyModal = ({
  isVisible,
  onClose,
  expectedEnd,
  onConfirm,
}: ComputeEndPregnancyModalProps) => {
  const { t } = useTranslation()
  const { locale } = useLocale()
  // Goes backwards from the due day that the caller holds now, so the picker opens near the real
  // day instead of an arbitrary one.
  const getStartingDay = (by: ComputeMethod) =>
    METHODS[by].fromDueDay({ referenceDate: expectedEnd, locale })
  const [method, setMethod] = useState<ComputeMethod>(LAST_PERIOD)
  // The function form runs the conversion on the first render alone.
  const [day, setDay] = useState(() => getStartingDay(LAST_PERIOD))
  // Undefined means that no day has been picked under the current method. The proposed day does
  // not count as picked.
  const [dueDay, setDueDay] = useState<string>()
  const { label, getMinimum, getMaximum, toDueDay } = METHODS[method]
  const text = (name: string, values = {}) => t(`PROFILE.PREGNANCY.COMPUTE.${name}`, values)
  // The translated method name is put inside a sentence, hence the change to its mid-sentence
  // form.
  const inputLabel = text("INPUT", { method: toMidSentence(text(label), locale) })

  return (
    <SafeAreaModal isVisible={isVisible} onClose={onClose}>
      <Stack grow color="secondary" padding={24} gap={24}>
        <NavBar title={text("TITLE")} onBackPress={onClose} />
        <Stack gap={8}>
          <Text font="h3" role="heading">
            {text("METHOD")}
          </Text>
          <ComputeTermMethodBlock
            method={method}
            setMethod={chosen => {
              // The three states change together. The day is computed with the chosen method,
              // since `method` still holds the former one during this call, and the result is
              // cleared because it came from the other method.
              setMethod(chosen)
              setDay(getStartingDay(chosen))
              setDueDay(undefined)
            }}
          />
        </Stack>
        <FormInputWrapper label={inputLabel}>
          <DatePicker
            mode="date"
            value={day}
            minimumDate={getMinimum({ locale })}
            maximumDate={getMaximum()}
            accessibilityLabel={inputLabel}
            testID="computeDay"
            onChange={picked => {
              // Converts `picked` and not `day`, which keeps its old value until the next render.
              setDay(picked)
              setDueDay(toDueDay({ referenceDate: picked, locale }))
            }}
          />
        </FormInputWrapper>
        {dueDay && <Result dueDay={dueDay} />}
        <Stack gap={16} marginTop="auto">
          <Button
            size="lg"
            alignSelf="stretch"
            label={t("FORM.ADD")}
            disabled={!dueDay}
            onPress={() => {
              // The check also narrows the type to a string. Closing comes second, so the caller
              // has the new day before the modal goes.
              if (dueDay) onConfirm(dueDay, method)
              onClose()
            }}
          />
          <Text font="bodySm" color="secondary" align="center">
            {t("PROFILE.LEGAL.SECURED_DATA")}
          </Text>
        </Stack>
      </Stack>
    </SafeAreaModal>
  )
}
