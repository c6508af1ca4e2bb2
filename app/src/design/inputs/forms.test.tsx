/*
 * Checks the text and checkbox fields inside a real form: hints and error texts, the required
 * rule, how values are shown, the lock during submission and the password switch. Form renders all
 * fields and puts its useForm result in a shared variable, so tests can trigger validation or set
 * errors directly. Those calls are wrapped in act, so the screen is up to date before the next
 * check.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { type FieldError, type UseFormReturn, useForm } from "react-hook-form"
import { bootstrapI18n, setLocale } from "@/translations/i18n"
import { CheckboxForm } from "./CheckboxForm"
import { markAsRequired } from "./FormInputWrapper"
import { TextInputForm } from "./TextInputForm"

type Values = { name: string; weight: number; password: string; terms: boolean }

let form: UseFormReturn<Values>
/**
 * Replaced in the submission test by the function that resolves the pending send.
 */
let finishSubmit = () => {}

const Form = ({ errorMessage }: { errorMessage?: (error?: FieldError) => string }) => {
  form = useForm<Values>({ defaultValues: { name: "", weight: 0, password: "", terms: false } })
  const { control } = form
  return (
    <>
      <TextInputForm
        name="name"
        control={control}
        label="Name"
        rules={{ required: true, pattern: { value: /^[a-z]+$/i, message: "Letters only" } }}
        helperText={value => `Hint ${value}`}
        errorMessage={errorMessage}
      />
      <TextInputForm name="weight" control={control} label="Weight *" rules={{ required: true }} />
      <TextInputForm name="password" control={control} secureTextEntry testID="secret" />
      <CheckboxForm
        name="terms"
        control={control}
        label="I agree"
        rules={{ validate: value => value || "Please agree" }}
      />
    </>
  )
}

/**
 * TextInputForm builds this test ID from the field's name and ignores the caller's testID for it.
 */
const field = (name: string) => screen.getByTestId(`${name}-inputID`)

beforeAll(async () => {
  // The translations have to be loaded before the locale is set, and the tests look for English
  // texts.
  await bootstrapI18n()
  await setLocale("en")
})

test("a field shows its hint, then the text of its error, then its hint again", async () => {
  render(<Form />)
  expect(screen.getByText("Hint ")).toBeTruthy()
  await act(() => form.trigger("name"))
  expect(screen.getByText("Please fill in this field")).toBeTruthy()
  expect(screen.queryByText("Hint ")).toBeNull()

  // "12" satisfies the required rule and fails the pattern, whose own message is then shown.
  await act(async () => fireEvent.changeText(field("name"), "12"))
  await act(() => form.trigger("name"))
  expect(screen.getByText("Letters only")).toBeTruthy()

  act(() => form.setError("name", { type: "TOO_MANY_ATTEMPTS" }))
  expect(screen.getByText("Too many attempts, please try again in 2 minutes")).toBeTruthy()
  // A type with no text of its own falls back to the hint, which follows the current value.
  act(() => form.setError("name", { type: "unheard-of" }))
  expect(screen.getByText("Hint 12")).toBeTruthy()

  await act(async () => fireEvent.changeText(field("name"), "Ada"))
  act(() => form.clearErrors())
  expect(screen.getByText("Hint Ada")).toBeTruthy()
})

test("the caller's own error texts win", async () => {
  render(<Form errorMessage={error => (error ? `Own text for ${error.type}` : "")} />)
  await act(() => form.trigger("name"))
  expect(screen.getByText("Own text for required")).toBeTruthy()
})

test("blanks don't fill in a required field", async () => {
  render(<Form />)
  // The library's own required rule accepts two spaces; the error comes from the blank check that
  // TextInputForm adds, under the same type.
  await act(async () => fireEvent.changeText(field("weight"), "  "))
  await act(() => form.trigger("weight"))
  expect(form.getFieldState("weight").error?.type).toBe("required")
})

test("a number is shown as a text, and zero as an empty field", () => {
  render(<Form />)
  // The default of 0 is falsy, so the input gets an empty text.
  expect(field("weight").props.value).toBe("")
  act(() => form.setValue("weight", 3.5))
  expect(field("weight").props.value).toBe("3.5")
})

test("all fields lock while the form is being sent", async () => {
  render(<Form />)
  // Every field needs a valid value, or handleSubmit would never call the callback and nothing
  // would be locked.
  act(() => form.reset({ name: "Ada", weight: 3, password: "x", terms: true }))
  const sending = new Promise<void>(resolve => {
    finishSubmit = resolve
  })
  let submit: Promise<void> | undefined
  await act(async () => {
    // Kept and not awaited: it can't settle until finishSubmit is called, so waiting here would
    // hang the test.
    submit = form.handleSubmit(() => sending)()
  })
  expect(field("name").props.editable).toBe(false)
  // Waits for the whole submission inside act, so that the unlocked fields are rendered before the
  // check.
  await act(async () => {
    finishSubmit()
    await submit
  })
  expect(field("name").props.editable).toBe(true)
})

test("a password shows on request", () => {
  render(<Form />)
  expect(field("password").props.secureTextEntry).toBe(true)
  fireEvent.press(screen.getByTestId("secret-show"))
  expect(field("password").props.secureTextEntry).toBe(false)
})

test("a checkbox that must be ticked says so until it is", async () => {
  render(<Form />)
  // The rule returns its text while the box is unticked, and that text becomes the error message.
  await act(() => form.trigger("terms"))
  expect(screen.getByText("Please agree")).toBeTruthy()
  await act(async () => fireEvent.press(screen.getByRole("checkbox")))
  await act(() => form.trigger("terms"))
  expect(form.getValues("terms")).toBe(true)
  expect(screen.queryByText("Please agree")).toBeNull()
})

// The star is added once and not doubled, and an empty or absent label gets none.
test.each([
  ["Name", "Name*"],
  ["Name*", "Name*"],
  ["", ""],
  [undefined, undefined],
])("the required label of %j", (label, marked) => {
  expect(markAsRequired(label)).toBe(marked)
})
