/*
 * Creates, corrects or deletes a basal temperature through one form. The presence of a measure in
 * the screen's parameters decides between creating and correcting, and deletion is offered only
 * for an existing one. Each of the three actions has its own save state and alert, but they share
 * how they leave and how failures are worded. After a success the cycle temperatures are updated
 * from the result, and after a failure their query is marked as outdated.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { FormProvider, useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { logAddBaseTemperature } from "@/analytics/trackerEvents"
import {
  BASE_TEMPERATURES_QUERY_KEYS,
  type BaseTemperatureMeasure,
  useCreateBaseTemperature,
  useDeleteBaseTemperature,
  useUpdateBaseTemperature,
  useUpdateCycleTemperatures,
} from "@/api/cycleTemperatures"
import { readField } from "@/api/http/errors"
import { NavBar } from "@/design/bars/NavBar"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { getDayText } from "@/domain/dates"
import { getValuesAndUnits } from "@/domain/units"
import { goBack } from "@/navigation/navigate"
import { JOURNALING_STACK } from "@/navigation/routes"
import { useScreenParams } from "@/navigation/useScreenParams"
import { useSaveEntry } from "@/trackers/entry/useSaveEntry"
import { MeasureForm, type MeasureFormValues } from "@/trackers/measures/MeasureForm/MeasureForm"
import { useIsImperial } from "@/trackers/measures/useIsImperial"

/** In degrees Celsius. */
const USUAL = "37"
/**
 * Both limits are allowed values, so 34 and 43 pass while 33.9 and 43.1 don't.
 */
const LOWEST = 34
const HIGHEST = 43

/** Tells which temperatures a body can have, in the user's unit. */
const useRangeRule = () => {
  const { t } = useTranslation()
  const isImperial = useIsImperial("°C")
  const toText = (value: number) =>
    getValuesAndUnits({ value, unit: "°C", isImperial, fractionDigits: 0 }).join(" ")
  // Follows react-hook-form's convention: true accepts the value, and a text refuses it and
  // becomes the error. The comparison is made in Celsius, and the user's unit matters only for the
  // limits named in the text. Something that isn't a number becomes NaN, fails both comparisons
  // and is refused too.
  return (value: string) =>
    (Number(value) >= LOWEST && Number(value) <= HIGHEST) ||
    t("FERTILITY.TEMPERATURE.OUT_OF_RANGE", { lowest: toText(LOWEST), highest: toText(HIGHEST) })
}

/**
 * Compared as whole texts, so a message that differs in a single letter gets the general
 * description. The unknown type lets includes take a message that may not be a text at all.
 */
const DATE_REFUSALS: unknown[] = ["invalid date", "This date already exists"]

const getFailure = (error: unknown) => {
  // The answer can sit in the error's response or be the error itself. The message is then read
  // from its data in either case.
  const answer = readField(error, "response") ?? error
  const isDateRefused = DATE_REFUSALS.includes(readField(readField(answer, "data"), "message"))
  return {
    title: "FERTILITY.TEMPERATURE.ERROR_CREATE.TITLE",
    description: `FERTILITY.TEMPERATURE.ERROR_CREATE.${isDateRefused ? "DATE_ERROR" : "DESCRIPTION"}`,
    cta: "ERROR_MODAL.BACK",
  }
}

const TemperatureForm = ({ measure }: { measure?: BaseTemperatureMeasure }) => {
  // Fixed when the form is mounted, so the default date and the latest allowed date stay the same
  // even if midnight passes meanwhile.
  const [today] = useState(getDayText)
  // The defaults count only for the first render, which is why the screen gives the form a key:
  // another measure needs a new form to show its values.
  const form = useForm<MeasureFormValues>({
    mode: "onChange",
    defaultValues: {
      value: measure ? String(measure.temperature) : USUAL,
      date: measure?.date ?? today,
    },
  })
  const client = useQueryClient()
  const updateCycleTemperatures = useUpdateCycleTemperatures()
  const after = {
    leave: goBack,
    getFailure,
    // The service can have changed it, and only its answer was lost: the charts would never show it.
    onFailed: () =>
      void client.invalidateQueries({ queryKey: BASE_TEMPERATURES_QUERY_KEYS.LIST_CYCLE() }),
  }
  const afterSave = {
    ...after,
    // Creating and correcting both answer with the stored measure, which is what the cycle
    // temperatures are updated with.
    onSaved: ({ data }: { data: BaseTemperatureMeasure }) => void updateCycleTemperatures(data),
  }
  const creation = useSaveEntry(useCreateBaseTemperature, afterSave)
  const change = useSaveEntry(useUpdateBaseTemperature, afterSave)
  // Uses the shared callbacks without onSaved, because the update after a deletion needs only the
  // id, which is known where the deletion is started.
  const deletion = useSaveEntry(useDeleteBaseTemperature, after)

  // handleSubmit validates first, so a temperature outside the range never reaches a save. The
  // form holds texts: "36.6" is sent as the number 36.6. Only a creation is logged.
  const submit = form.handleSubmit(({ date, value }) => {
    const entry = { date, temperature: Number(value) }
    return measure
      ? change.save({ ...entry, id: measure.id })
      : creation.save(entry, () => void logAddBaseTemperature())
  })
  // An id without a temperature or date is what tells the cycle temperatures that the measure is
  // gone.
  const remove = (id: BaseTemperatureMeasure["id"]) =>
    deletion.save(id, () => void updateCycleTemperatures({ id }))

  return (
    <FormProvider {...form}>
      <MeasureForm
        unit="°C"
        fractionDigits={2}
        maximumDate={today}
        submitLabel={`FERTILITY.TEMPERATURE.${measure ? "EDIT_CTA" : "ADD_CTA"}`}
        rules={{ validate: useRangeRule() }}
        forceDirty
        onSubmit={submit}
        onDelete={measure && (() => void remove(measure.id))}
      />
      {creation.failureAlert}
      {change.failureAlert}
      {deletion.failureAlert}
    </FormProvider>
  )
}

/** Takes the temperature of a morning, or corrects one. */
const AddTemperatureScreen = () => {
  const { t } = useTranslation()
  const { measure } = useScreenParams(JOURNALING_STACK.ADD_TEMPERATURE_SCREEN)
  return (
    <KeyboardAvoidingSafeScrollView style={{ flexGrow: 1, padding: 16, gap: 24 }}>
      <NavBar title={t("FERTILITY.TEMPERATURE.ADD_TITLE")} />
      <TemperatureForm key={measure?.id} measure={measure} />
    </KeyboardAvoidingSafeScrollView>
  )
}

export default AddTemperatureScreen
