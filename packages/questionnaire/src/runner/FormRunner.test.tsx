/*
 * Runs forms through FormRunner as a user would, by pressing on texts, and checks what the
 * callbacks receive. ask builds a form from steps, renders it and returns the spies; press does
 * one press and lets the promises and timers behind it settle. A test must await each press before
 * it looks at the screen again.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { SafeAreaProvider } from "react-native-safe-area-context"
import { createForm } from "../testing/createForm.ts"
import { FormRunner, type FormRunnerProps } from "./FormRunner.tsx"

/**
 * Known from the start, so the provider needn't wait for a native measurement before it renders
 * its children.
 */
const METRICS = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const OPTIONS = [
  { key: "a", value: "Apple" },
  { key: "b", value: "Banana" },
]

/**
 * props come after the spies and win. A test that passes its own onFormFinished must check that
 * one, since the returned spy isn't called then.
 */
const ask = (steps: Parameters<typeof createForm>[0], props: Partial<FormRunnerProps> = {}) => {
  const { form, questions, templates } = createForm(steps)
  const spies = { onFormFinished: jest.fn(), onError: jest.fn(), onCancelForm: jest.fn() }
  render(
    <FormRunner
      form={form}
      questions={questions}
      templates={templates}
      totalQuestions={form.questionCount}
      {...spies}
      {...props}
    />,
    {
      wrapper: ({ children }) => (
        <SafeAreaProvider initialMetrics={METRICS}>{children}</SafeAreaProvider>
      ),
    },
  )
  return spies
}

const press = async (text: string) => {
  // The first act lets promises started by the press settle; the second runs the timers that are
  // waiting by then.
  await act(async () => {
    fireEvent.press(screen.getByText(text))
  })
  await act(async () => jest.runAllTimers())
}

/**
 * two has no links, so its answer ends the form.
 */
const TWO = {
  one: {
    questions: [{ type: "radio", title: "First", options: OPTIONS } as const],
    links: [{ nextStepId: "two" }],
  },
  two: { questions: [{ type: "radio", title: "Second", options: OPTIONS } as const] },
}

test("asks one question after the other, and goes back", async () => {
  const { onFormFinished, onCancelForm } = ask(TWO)
  await press("Apple")
  expect([screen.getByText("Second"), screen.getByText("2/2")]).toHaveLength(2)
  // The first press returns to "First"; the second finds no question before it and cancels.
  await press("<")
  await press("<")
  expect(onCancelForm).toHaveBeenCalledTimes(1)

  // The runner still takes answers after the cancel callback. Banana replaces the earlier Apple,
  // so two answers are handed over and not three.
  await press("Banana")
  await press("Apple")
  const [answers] = onFormFinished.mock.calls[0]
  expect(answers).toMatchObject([{ value: "b" }, { value: "a" }])
})

test("ends once for two presses, and steps back when the caller says no", async () => {
  // Resolving with undefined counts as accepted, so the second press is reported as an error and
  // not handed over again.
  const onFormFinished = jest.fn().mockResolvedValueOnce(undefined)
  const { onError } = ask({ one: TWO.one }, { onFormFinished })
  await press("Apple")
  await press("Apple")
  expect(onFormFinished).toHaveBeenCalledTimes(1)
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ code: "form-already-submitted" }))
  screen.unmount()

  // With false the form stays open, so the second press reaches the callback too.
  const refuse = jest.fn().mockResolvedValue(false)
  ask({ one: TWO.one }, { onFormFinished: refuse })
  await press("Apple")
  await press("Banana")
  expect(refuse).toHaveBeenCalledTimes(2)
})

test("hands over what was answered when the end fails", async () => {
  const onFormFinished = jest.fn().mockRejectedValue(new Error("full"))
  const { onError } = ask({ one: TWO.one }, { onFormFinished })
  await press("Apple")
  // The answer given before the rejection travels with the error.
  const failure = { code: "unknown-error", answers: [expect.objectContaining({ value: "a" })] }
  expect(onError).toHaveBeenCalledWith(expect.objectContaining(failure))
})

// Each step lacks something needed to ask it. The cast gets the unknown kind past the type check.
test.each([
  ["a kind that isn't known here", { questions: [{ type: "hologram" as "text", title: "Odd" }] }],
  [
    "a choice without options",
    { questions: [{ type: "select", title: "Odd", options: null } as const] },
  ],
  [
    "a scale without a range",
    { questions: [{ type: "scale", title: "Odd", options: {} } as const] },
  ],
  ["a page without its picture", { templates: [{ title: "Odd" }] }],
])("%s lets the user go on", async (_, step) => {
  const { onFormFinished } = ask({ only: step })
  // getByText throws if the title isn't shown, so this line is a check in itself.
  screen.getByText("Odd")
  await press("OK")
  // Passing a step records no answer, hence the empty list.
  expect(onFormFinished).toHaveBeenCalledWith([], expect.anything())
})
