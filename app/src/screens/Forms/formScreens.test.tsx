/*
 * Draws whole questionnaire screens and taps through them against a served API, to see what is
 * sent, what survives a failure and where the user ends up. A GET returns a form of one step with
 * the current questions; any other request gets the current write status, the id 5 and no tags.
 * Tests change these two variables between presses, so the server can break and recover while a
 * screen is open. Navigation is mocked, so leaving a screen shows only as a recorded call.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native"

import { setBaseURL } from "@/api/http/mainClient"
import { TOKENS_QUERY_KEYS } from "@/api/session/tokens"
import { createTestApp, requests, serve } from "@/api/testing/services"
import { THERAPY_DETAIL_QUERY_KEYS } from "@/api/therapies"
import { goBack, popTo } from "@/navigation/navigate"
import { useScreenParams } from "@/navigation/useScreenParams"
import { SafeArea } from "@/platform/device/safeArea"
import { captureException } from "@/platform/vendors/crashReporting"
import { bootstrapI18n } from "@/translations/i18n"

import FormRunnerScreen, { type FormRunnerScreenParams } from "./FormRunnerScreen"
import { LifecycleFormScreen } from "./LifecycleFormScreen"

jest.mock("@/navigation/navigate", () => ({
  // There is a screen to go back to, so a finished questionnaire can end in goBack.
  canGoBack: () => true,
  goBack: jest.fn(),
  popTo: jest.fn(),
}))
// Returns nothing until openProgramme sets the parameters, which has to happen before the screen
// is drawn.
jest.mock("@/navigation/useScreenParams")
jest.mock("../shared/backButton")
jest.mock("@/platform/vendors/crashReporting", () => ({
  ...jest.requireActual("@/platform/vendors/crashReporting"),
  captureException: jest.fn(),
}))

const STEP = { id: "only", title: "Nights", links: [] }
/**
 * The API delivers options as JSON text and not as an array.
 */
const OPTIONS = JSON.stringify([{ key: "a", value: "Apple" }])
/**
 * Each question offers the same single option, which is why the tests press "Apple" once per
 * question.
 */
const choice = (id: string, order: number, changes = {}) => ({
  ...{ id, order, stepId: "only", type: "radio", title: id, options: OPTIONS },
  ...changes,
})

/**
 * Read at each GET, so a form that is loaded again gets the questions set last.
 */
let questions: object[]
let writeStatus: number

const writes = () => requests.filter(({ method }) => method !== "GET")
/**
 * Reduces a request to the ids of the questions it answers, in the order sent.
 */
const answersOf = ({ body }: { body: unknown }) =>
  (body as { answers: { questionId: string }[] }).answers.map(({ questionId }) => questionId)

beforeAll(() => bootstrapI18n("en"))

beforeEach(() => {
  jest.clearAllMocks()
  setBaseURL("http://main.example")
  questions = [choice("first", 1), choice("last", 2)]
  writeStatus = 200
  serve(({ method }) =>
    method === "GET"
      ? {
          data: {
            form: { id: 1, slug: "nights", firstStep: STEP, steps: [STEP], questionCount: 2 },
            questions,
            templates: [],
            userData: { weight: 61 },
          },
        }
      : { status: writeStatus, data: { id: 5, tags: [] } },
  )
})

const open = (page: React.ReactElement) => {
  const app = createTestApp()
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt: "T1" } })
  render(<SafeArea>{page}</SafeArea>, { wrapper: app.wrapper })
  return app
}

const press = async (text: string) => {
  // The text is waited for, since the form has to load first.
  fireEvent.press(await screen.findByText(text))
  // A screen ignores presses while it slides in.
  await act(() => new Promise(resolve => setTimeout(resolve, 300)))
}

const openProgramme = (params: Partial<FormRunnerScreenParams>) => {
  jest.mocked(useScreenParams).mockReturnValue({ slug: "nights", ...params })
  return open(<FormRunnerScreen />)
}

test("answers that couldn't be saved are sent again, and the programme is read anew", async () => {
  const { client } = openProgramme({ therapyItemId: 9, formAnswerId: "3" })
  const programme = THERAPY_DETAIL_QUERY_KEYS.DETAIL(9)
  // The query needs an entry in the cache, or there would be no state in which to see that it was
  // invalidated.
  client.setQueryData(programme, {})
  writeStatus = 500
  await press("Apple")
  await press("Apple")
  // Both questions are answered, but the write fails with 500, so the screen has to stay open.
  expect(goBack).not.toHaveBeenCalled()
  writeStatus = 200
  await press("Retry")
  expect(goBack).toHaveBeenCalledTimes(1)
  const [first, second] = writes()
  // The retry repeats the request unchanged, without asking the questions again.
  expect(second).toEqual(first)
  expect(second.body).toMatchObject({ locked: true, userData: { weight: 61 } })
  expect(client.getQueryState(programme)?.isInvalidated).toBe(true)
})

describe("a form that breaks on its way", () => {
  beforeEach(() => {
    // React logs errors thrown while drawing; this keeps the expected ones out of the test output.
    jest.spyOn(console, "error").mockImplementation(() => {})
    // React can't draw an object as text, so the second question throws as soon as it is shown,
    // after the first has been answered.
    questions = [choice("first", 1), choice("last", 2, { title: { not: "a text" } })]
  })

  test("of a programme: what was answered is kept, and the report tells no answer", async () => {
    openProgramme({
      purpose: "onBoarding",
      therapySlug: "sleep",
      therapyItemId: 9,
      redirectTo: "dashboard",
    })
    await press("Apple")
    // No further press is needed: the crash itself sends the one answer given and leads on.
    await waitFor(() => expect(popTo).toHaveBeenCalledTimes(1))
    expect(writes().map(answersOf)).toEqual([["first"]])
    const [, context] = jest.mocked(captureException).mock.calls[0]
    // The report lists the keys of the user data, here weight, but not the value 61.
    expect(context).toMatchObject({ extra: { slug: "nights", userData: ["weight"] } })
  })

  test("any other: nothing is sent, and it goes on from there once it is mended", async () => {
    openProgramme({})
    await press("Apple")
    expect([screen.getByText("Back"), writes()]).toEqual([expect.anything(), []])
    // The mended questions are served when the form is loaded again. One more press completes it,
    // since the first answer was kept, and both go out in a single request.
    questions = [choice("first", 1), choice("last", 2)]
    await press("Retry")
    await press("Apple")
    expect(writes().map(answersOf)).toEqual([["first", "last"]])
  })
})

test("what follows from the answers is tried again without sending them twice", async () => {
  // Fails once, then succeeds, like a next step that first finds no network.
  const handleActions = jest
    .fn()
    .mockRejectedValueOnce(new Error("no network"))
    .mockResolvedValue(true)
  const { store } = open(<LifecycleFormScreen slug="nights" handleActions={handleActions} />)
  await press("Apple")
  await press("Apple")
  await press("Retry")
  // The step ran twice with the same empty list of actions, while the answers below were sent
  // once. Only the part that failed is repeated.
  expect(handleActions.mock.calls).toEqual([[[]], [[]]])
  expect(writes().map(answersOf)).toEqual([["first", "last"]])
  // The id 5 is stored once although the result was handled twice, because an id equal to the last
  // one isn't added again.
  expect(store.getState().formRunner).toMatchObject({
    currentFormSlug: "nights",
    formAnswersIds: [5],
    currentFormActions: [],
  })
})
