/*
 * Checks the radio and date fields inside a real form. The native date dialog is replaced by a
 * stub that records its props in dialog, so a test can read the bounds it was given and finish it
 * by calling onFinish. Form puts its useForm result in a shared variable, through which the tests
 * read the stored values.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { type UseFormReturn, useForm } from "react-hook-form"
import { Provider } from "react-redux"
import { setDateLocale } from "@/domain/dateLocales"
import type { DateInputProps } from "@/platform/device/dateInput.types"
import { store } from "@/store/store"
import { bootstrapI18n } from "@/translations/i18n"
import { DatePicker } from "./DatePicker"
import { DatePickerForm } from "./DatePickerForm"
import { RadioForm } from "./RadioForm"

/**
 * Holds the props of the last dialog rendered. It isn't cleared when a dialog closes, hence the
 * reset before each test; undefined means that none has opened yet.
 */
let dialog: DateInputProps | undefined
jest.mock("@/platform/device/dateInput", () => ({
  DateInput: (props: DateInputProps) => {
    dialog = props
    return null
  },
}))
beforeAll(() => bootstrapI18n())
beforeEach(() => {
  dialog = undefined
})

type Values = { unit: { height: string; weight?: string }; start: Date }

let form: UseFormReturn<Values>
const Form = ({ start }: { start: Date }) => {
  // The members stand in another order than in the "Metric" option, so that option is checked only
  // if records are compared by content.
  form = useForm<Values>({ defaultValues: { unit: { weight: "kg", height: "cm" }, start } })
  return (
    <>
      <RadioForm
        control={form.control}
        name="unit"
        options={[
          { label: "Metric", value: { height: "cm", weight: "kg" } },
          { label: "Imperial", value: { height: "in" } },
        ]}
      />
      <DatePickerForm
        control={form.control}
        name="start"
        mode="datetime"
        maximumDate={new Date(2026, 2, 10, 14, 0)}
      />
    </>
  )
}
const open = (start: Date) =>
  render(
    <Provider store={store}>
      <Form start={start} />
    </Provider>,
  )

test("equal records are the same choice, and a press only ever selects", () => {
  open(new Date(2026, 2, 9, 8, 30))
  const isChecked = (name: string) =>
    screen.getByRole("radio", { name }).props.accessibilityState.checked
  expect([isChecked("Metric"), isChecked("Imperial")]).toEqual([true, false])
  expect(screen.getByRole("radio", { name: "Metric" })).toBeEnabled()
  // Pressing the choice that is already made must not clear it.
  fireEvent.press(screen.getByText("Metric"))
  fireEvent.press(screen.getByText("Imperial"))
  // The new record replaces the old one whole: no weight of "kg" is left over.
  expect(form.getValues("unit")).toEqual({ height: "in" })
  expect([isChecked("Metric"), isChecked("Imperial")]).toEqual([false, true])
})

test("the time is bounded on the bound's own day, and day and time change apart", async () => {
  // The day is looked up below by its English month name.
  setDateLocale("en")
  open(new Date(2026, 2, 9, 8, 30))
  await act(async () => fireEvent.press(screen.getByDisplayValue("08:30")))
  // The start is on 9 March and the maximum is 10 March at 14:00, so no time on the 9th is out of
  // range.
  expect(dialog?.maximumDate).toBeUndefined()
  // Finishing without a date leaves the value as it was.
  await act(async () => dialog?.onFinish())
  expect(form.getValues("start")).toEqual(new Date(2026, 2, 9, 8, 30))

  await act(async () => fireEvent.press(screen.getByDisplayValue(/March/)))
  // The picked day comes with midnight as its time, yet the field keeps its 08:30.
  await act(async () => dialog?.onFinish(new Date(2026, 2, 10)))
  expect(form.getValues("start")).toEqual(new Date(2026, 2, 10, 8, 30))
  await act(async () => fireEvent.press(screen.getByDisplayValue("08:30")))
  // Now that the value is on the bound's own day, the time dialog is limited to 14:00.
  expect(dialog?.maximumDate?.getHours()).toBe(14)
})

test("the owner of a field can keep its picker closed", async () => {
  const field = (onInputPress: () => boolean) => (
    <Provider store={store}>
      <DatePicker mode="time" value="08:30" onChange={() => {}} onInputPress={onInputPress} />
    </Provider>
  )
  // An onInputPress that returns true keeps the dialog from opening; false lets it open.
  const { rerender } = render(field(() => true))
  await act(async () => fireEvent.press(screen.getByDisplayValue("08:30")))
  expect(dialog).toBeUndefined()
  rerender(field(() => false))
  await act(async () => fireEvent.press(screen.getByDisplayValue("08:30")))
  expect(dialog).toBeDefined()
})
