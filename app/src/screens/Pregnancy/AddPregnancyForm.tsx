/*
 * Form for adding a pregnancy or editing a known one, by its due day and whether it is a multiple
 * one. The due day starts from the known pregnancy or a proposal, and can be replaced by a
 * recalculated one. The way in which it was found is remembered and goes along when a new
 * pregnancy is added. Saving sends the values to the server, and the caller gets the saved
 * pregnancy only if that succeeds.
 */
import { useState } from "react"
import { useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { useWhenInFront } from "@/api/http/screenFocus"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { CheckboxForm } from "@/design/inputs/CheckboxForm"
import { DatePickerForm } from "@/design/inputs/DatePickerForm"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import {
  getMaximumDueDate,
  getMinimumDueDate,
  getProposedDueDay,
  PREGNANCY_ADD_METHOD,
  type PregnancyAddMethod,
} from "@/domain/dueDates"
import { formatPregnancy } from "@/domain/pregnancy"
import type { Pregnancy } from "@/domain/user"
import { useLocale } from "@/store/localeHooks"

import { formScreenStyles } from "../shared/formScreenStyles"
import { getDueDayChange, usePregnancyAdd, usePregnancyUpdate } from "./pregnancyMutations"
import { RecalculateDueDay } from "./RecalculateDueDay"

export interface AddPregnancyFormProps {
  /**
   * Called after the server has answered, with the pregnancy formatted for the user's locale. A
   * failed save doesn't call it.
   */
  onSubmit: (saved: Pregnancy) => void
  onBackPress?: () => void
  /** Where the user came from, for the analytics. */
  originScreen?: string
  hideBackButton?: boolean
  /** The pregnancy to edit; when absent, a new one is added. */
  pregnancy?: Pregnancy
  /** Of a new one: its first day proposes the due day. */
  lastPeriod?: string
  /**
   * Matters only when editing: it allows saving a known pregnancy without a change. A new one can
   * be saved unchanged anyway.
   */
  canSaveIfNotDirty?: boolean
}

interface FormValues {
  expectedEnd: string
  multiple: boolean
}

/**
 * Returns one function for both cases: a known pregnancy is updated, otherwise one is added. The
 * method and the origin are used for adding only.
 */
const useSavePregnancy = (method: PregnancyAddMethod, originScreen?: string, known?: Pregnancy) => {
  const { locale } = useLocale()
  const whenInFront = useWhenInFront()
  const { mutateAsync: add } = usePregnancyAdd(method, originScreen)
  const { mutateAsync: update } = usePregnancyUpdate()
  return async ({ expectedEnd, multiple }: FormValues) => {
    const data = { multiple, ...getDueDayChange(expectedEnd, known) }
    const answer = await whenInFront(known ? update({ pregnancyId: known.id, data }) : add(data))
    // The raw answer is formatted, so callers get the same type of pregnancy as the form takes in.
    return formatPregnancy(answer.data, locale)
  }
}

/** The due day, typed in or computed. */
export const AddPregnancyForm = ({
  onSubmit,
  onBackPress,
  originScreen,
  hideBackButton = false,
  pregnancy,
  lastPeriod,
  canSaveIfNotDirty = false,
}: AddPregnancyFormProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "PROFILE" })
  // A second translator without the prefix, as the button's label lies outside PROFILE.
  const { t: tAny } = useTranslation()
  const { locale } = useLocale()
  // Computed once, when the form opens. A later change of lastPeriod or locale doesn't replace a
  // date that the user may have edited.
  const [proposal] = useState(() => getProposedDueDay({ lastPeriod, locale }))
  // Starts as the last period if that led to a proposal, and changes when a recalculated day is
  // confirmed.
  const [method, setMethod] = useState<PregnancyAddMethod>(
    proposal ? PREGNANCY_ADD_METHOD.LAST_PERIOD : PREGNANCY_ADD_METHOD.DUE_DATE,
  )
  const save = useSavePregnancy(method, originScreen, pregnancy)
  // The first value present wins: the day of the known pregnancy, then the proposal, then the
  // latest day allowed. Validation runs on each change, which keeps the button's state current.
  const { control, formState, handleSubmit, setValue, watch } = useForm<FormValues>({
    mode: "onChange",
    defaultValues: {
      expectedEnd: pregnancy?.expectedEnd ?? proposal ?? getMaximumDueDate({ locale }),
      multiple: pregnancy?.multiple ?? false,
    },
  })
  const { isValid, isDirty, isSubmitting } = formState
  // A known pregnancy with valid but unchanged values can't be saved, unless canSaveIfNotDirty is
  // set. For a new one valid values are enough, since the preset day may already be right.
  const canSave = isValid && (!pregnancy || isDirty || canSaveIfNotDirty)

  const submit = handleSubmit(async values => {
    // Turns a failure into undefined, so the submission ends normally and the button stops
    // loading.
    const saved = await save(values).catch(() => undefined)
    // A popup has shown the failure. The form keeps its values.
    if (saved) onSubmit(saved)
  })

  return (
    <KeyboardAvoidingSafeScrollView style={formScreenStyles.container}>
      <NavBar title={t("PREGNANCY.ADD.TITLE")} noIcon={hideBackButton} onBackPress={onBackPress} />
      <Stack gap={16}>
        <DatePickerForm
          control={control}
          name="expectedEnd"
          mode="date"
          label={t("PREGNANCY.DUE_INPUT")}
          rules={{ required: true }}
          minimumDate={getMinimumDueDate()}
          maximumDate={getMaximumDueDate({ locale })}
          testID="expectedEnd"
        />
        <RecalculateDueDay
          label={t("PREGNANCY.ADD.HELP")}
          expectedEnd={watch("expectedEnd")}
          onConfirm={(expectedEnd, by) => {
            // Setting a value from code neither marks the form as changed nor validates it by
            // default. Without these options the button could stay disabled after a recalculation.
            setValue("expectedEnd", expectedEnd, { shouldDirty: true, shouldValidate: true })
            // Keeps the method in line with the date that has just been set, for the next save.
            setMethod(by)
          }}
        />
        <CheckboxForm control={control} name="multiple" label={t("PREGNANCY.MULTIPLE")} />
      </Stack>
      <Stack gap={16} marginTop="auto">
        <Button
          size="lg"
          alignSelf="stretch"
          label={tAny("FORM.ADD")}
          disabled={!canSave}
          isLoading={isSubmitting}
          onPress={submit}
        />
        <Text font="bodySm" color="secondary" align="center">
          {t("LEGAL.SECURED_DATA")}
        </Text>
      </Stack>
    </KeyboardAvoidingSafeScrollView>
  )
}
