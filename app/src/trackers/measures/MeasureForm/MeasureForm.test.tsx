/*
 * Renders the measure form in a real form context and store, and checks when it can be submitted
 * and with which values. The owner component plays the screen around it: it creates the form and
 * hands valid values to a mock.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { FormProvider, type UseFormReturn, useForm } from "react-hook-form"
import { Provider } from "react-redux"

import { createStore } from "@/store/store"
import { bootstrapI18n, setLocale } from "@/translations/i18n"

import { MeasureForm, type MeasureFormValues } from "./MeasureForm"

beforeAll(async () => {
  await bootstrapI18n()
  await setLocale("en")
})

let form: UseFormReturn<MeasureFormValues>
const save = jest.fn()

const Owner = ({ forceDirty }: { forceDirty?: boolean }) => {
  form = useForm<MeasureFormValues>({
    mode: "onChange",
    defaultValues: { value: "3.60", date: "2025-03-15" },
  })
  return (
    <Provider store={createStore()}>
      <FormProvider {...form}>
        <MeasureForm
          unit="kg"
          onSubmit={form.handleSubmit(values => save(values))}
          forceDirty={forceDirty}
        />
      </FormProvider>
    </Provider>
  )
}

const submit = () => screen.getByRole("button", { name: "Add Measurement" })

test("a measure is saved once it is changed, and never without a value", async () => {
  render(<Owner />)
  // Lets the form's asynchronous validation finish, so that the button is disabled for want of a
  // change and not because validity is still unknown.
  await act(async () => {})
  expect(submit()).toBeDisabled()

  // Two steps before the next drawing both count.
  const plus = screen.getByLabelText("+ 0.1 kg")
  // Both presses share one act, so no render comes between them. If the second started from the
  // rendered text, the result would be 3.70 and not 3.80.
  await act(async () => {
    fireEvent.press(plus)
    fireEvent.press(plus)
  })
  expect(submit()).toBeEnabled()
  await act(async () => fireEvent.press(submit()))
  expect(save).toHaveBeenCalledWith({ value: "3.80", date: "2025-03-15" })

  await act(async () => fireEvent.changeText(screen.getByLabelText("kg"), ""))
  expect(submit()).toBeDisabled()
  // The keyboard's submit key doesn't go through the disabled button, so here the validation
  // itself has to stop the save.
  await act(async () => fireEvent(screen.getByLabelText("kg"), "submitEditing"))
  expect(screen.getByText("Please fill in this field")).toBeTruthy()
  expect(save).toHaveBeenCalledTimes(1)
})

test("an unchanged measure can be saved where the screen allows it", async () => {
  render(<Owner forceDirty />)
  await act(async () => {})
  expect(submit()).toBeEnabled()
})
