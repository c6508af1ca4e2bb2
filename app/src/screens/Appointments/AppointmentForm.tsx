/*
 * Edits an appointment in one react-hook-form instance, which the field components share through
 * `control`. The starting values come from the stored appointment or else from the params. The
 * watched start feeds the time fields and the reminder's hint, and picking another start also
 * rewrites the end. On saving, the values pass through `toDraft` to `useAppointmentWrites`, which
 * adds or changes the appointment and then leaves by `onNext`.
 */
import { useEffect, useState } from "react"
import { type Control, type FieldError, type UseFormSetValue, useForm } from "react-hook-form"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { DatePickerForm } from "@/design/inputs/DatePickerForm"
import { MultilineTextInputForm } from "@/design/inputs/MultilineTextInputForm"
import { RadioForm } from "@/design/inputs/RadioForm"
import { TextInputForm } from "@/design/inputs/TextInputForm"
import { ToggleForm } from "@/design/inputs/ToggleForm"
import { getTimeText } from "@/domain/clockTime"
import { NotificationModal } from "@/navigation/NotificationPrompt"
import { goBack } from "@/navigation/navigate"
import { useSelectAppUserId, useSelectCurrentChildren } from "@/store/slices/user"
import { EntryFooter, EntryScreen } from "@/trackers/entry/EntryScreen"
import { getAgeLabel } from "@/trackers/home/getAgeLabel"

import { formatDate } from "../Todo/reminders"
import {
  type AppointmentValues,
  endsAfterStart,
  getStartingValues,
  getUsualEnd,
  toDraft,
} from "./appointmentForm"
import type { AppointmentParams } from "./openAppointment"
import { getReminderTime, isEveningBefore } from "./reminders/getReminders"
import { useAppointmentWrites } from "./useAppointmentWrites"

const REQUIRED = { required: true }

const useFormTexts = () => {
  const { t } = useTranslation("translation", { keyPrefix: "JOURNALING.APPOINTMENTS.FORM" })
  return {
    t,
    // The error's type is the last part of the text's key. A rule named END_BEFORE_START therefore
    // needs a text ERRORS.END_BEFORE_START, and renaming the rule means renaming the text.
    errorMessage: (error?: FieldError) => (error ? t(`ERRORS.${error.type}`) : ""),
  }
}

const ChildField = ({ control }: { control: Control<AppointmentValues> }) => {
  // Without a key prefix, unlike the `t` of `useFormTexts`, as it is also passed to `getAgeLabel`.
  // The label below therefore gives its full key.
  const { t } = useTranslation()
  return (
    <RadioForm
      control={control}
      name="targetedUser"
      label={t("JOURNALING.APPOINTMENTS.FORM.FOR")}
      rules={REQUIRED}
      options={useSelectCurrentChildren().map(({ id, firstName, birthDay }) => ({
        label: `${firstName} (${getAgeLabel({ birthDay, t })})`,
        value: { type: "child" as const, id },
      }))}
    />
  )
}

interface TimeFieldsProps {
  control: Control<AppointmentValues>
  start: Date
  setValue: UseFormSetValue<AppointmentValues>
}

/**
 * The end is only a clock time on the day of the start, so it depends on the start. Picking a
 * start replaces the end, even one the user has chosen, and validates it: 14:00 sets "14:30". A
 * start at 23:40 sets "00:10", which counts as the early morning of the same day and shows the
 * error.
 */
const TimeFields = ({ control, start, setValue }: TimeFieldsProps) => {
  const { t, errorMessage } = useFormTexts()
  return (
    <>
      <DatePickerForm
        control={control}
        name="start"
        mode="datetime"
        label={t("START")}
        rules={REQUIRED}
        errorMessage={errorMessage}
        onChange={value => setValue("end", getUsualEnd(value), { shouldValidate: true })}
      />
      <DatePickerForm
        control={control}
        name="end"
        mode="time"
        label={t("END")}
        minimumDate={getTimeText(start)}
        rules={{
          ...REQUIRED,
          validate: { END_BEFORE_START: (_, values) => endsAfterStart(values) },
        }}
        errorMessage={errorMessage}
      />
    </>
  )
}

/** When the reminder will come, or that it is too late for one. */
const useReminderHint = (start: Date) => {
  const { t } = useTranslation()
  const texts = "JOURNALING.APPOINTMENTS.FORM"
  // Reckoned from the present moment on each render. At 21:00, an appointment at 10:30 the next
  // day gives 08:00; that isn't the evening before, so the text names the date and time. For one
  // at 04:00 nothing is left, and the hint says that it is too late.
  const time = getReminderTime(start.getTime())
  if (!time) return t(`${texts}.REMINDER_TOO_LATE`)
  return isEveningBefore(time, start.getTime())
    ? t(`${texts}.REMINDER_HINT`)
    : t(`${texts}.REMINDER_AT`, { date: formatDate(new Date(time).toISOString(), t) })
}

const ReminderField = ({
  control,
  start,
}: {
  control: Control<AppointmentValues>
  start: Date
}) => {
  const { t } = useFormTexts()
  // Worked out even while the toggle is off, since a hook can't be called on a condition; the
  // toggle shows it only when on.
  const hint = useReminderHint(start)
  // Set whenever the toggle is switched on, not when it is switched off. Closing the modal leaves
  // the toggle's value alone.
  const [isAsking, setIsAsking] = useState(false)
  return (
    <>
      <ToggleForm
        control={control}
        name="reminder"
        label={t("REMINDER")}
        helperText={isOn => (isOn ? hint : undefined)}
        onChange={isOn => isOn && setIsAsking(true)}
      />
      <NotificationModal isVisible={isAsking} onClose={() => setIsAsking(false)} />
    </>
  )
}

interface AppointmentFormProps extends AppointmentParams {
  /** Set when there is no screen to go back to. */
  disableBack?: boolean
  /** Called after the save instead of going back. */
  onNext?: () => void
}

/** A new appointment, or a stored one to change or delete. */
export const AppointmentForm = ({
  disableBack,
  onNext = goBack,
  ...params
}: AppointmentFormProps) => {
  const { t, errorMessage } = useFormTexts()
  const { t: translate } = useTranslation()
  const { appointment, userAppointmentOnly } = params
  const userId = useSelectAppUserId()
  const firstChildId = useSelectCurrentChildren().at(0)?.id
  // Worked out on the first render only. Without an `initialDate` a new appointment starts at the
  // present moment, so a second run would give other values.
  const [defaultValues] = useState(() => getStartingValues(params, { userId, firstChildId }))
  // With "onTouched" a field is first checked when the user leaves it, and from then on at each
  // change.
  const { control, formState, handleSubmit, setValue, trigger, watch } = useForm<AppointmentValues>(
    {
      mode: "onTouched",
      defaultValues,
    },
  )
  const { save, remove, isBusy } = useAppointmentWrites(appointment, onNext)
  // In another time zone a stored appointment can end after midnight: the error is shown at once.
  useEffect(() => {
    // For a new appointment the error waits until the field has been touched or the start is
    // changed.
    if (appointment) void trigger("end")
  }, [appointment, trigger])

  // The title's own rule is also called `required`, so a title of mere spaces gets the same
  // message as an empty one. Skipping calls `onNext` without saving. `isBusy` covers adding,
  // changing and deleting, so while one of them runs none of the buttons can start another step.
  return (
    <EntryScreen title={t(appointment ? "EDIT_TITLE" : "MAIN_TITLE")} noIcon={disableBack}>
      <TextInputForm
        control={control}
        name="title"
        label={t("TITLE")}
        placeholder={t("TITLE_HINT")}
        rules={{ ...REQUIRED, validate: { required: title => title.trim() !== "" } }}
        errorMessage={errorMessage}
      />
      {!userAppointmentOnly && <ChildField control={control} />}
      <TimeFields control={control} start={watch("start")} setValue={setValue} />
      <ReminderField control={control} start={watch("start")} />
      <MultilineTextInputForm
        control={control}
        name="description"
        label={t("DESCRIPTION")}
        placeholder={t("DESCRIPTION_HINT")}
      />
      <EntryFooter>
        <Button
          size="lg"
          alignSelf="stretch"
          label={appointment ? translate("JOURNALING.APPOINTMENTS.EDIT_CTA") : t("CTA")}
          disabled={!formState.isValid}
          isLoading={isBusy}
          onPress={handleSubmit(values => save(toDraft(values)))}
        />
        {disableBack && (
          <Button
            variant="ghost"
            label={translate("COMMON.SKIP")}
            disabled={isBusy}
            onPress={onNext}
          />
        )}
        {appointment && (
          <Button
            variant="ghost"
            label={translate("JOURNALING.APPOINTMENTS.DELETE.CTA")}
            isLoading={isBusy}
            onPress={remove}
          />
        )}
      </EntryFooter>
    </EntryScreen>
  )
}

/** The form as a step of the onboarding, for the user's own appointment. */
export const AppointmentFormScreenOnboarding = ({ onNext }: { onNext: () => void }) => (
  <AppointmentForm userAppointmentOnly disableBack onNext={onNext} />
)
