/*
 * These tests drive the child form through its rendered fields and buttons, with a real store and
 * a served API, and check both what is sent and what the store holds afterwards. Each test opens
 * the form through one helper, which fills the store before rendering, because the form takes its
 * child and the pregnancy from there. They cover three risks: typed text lost when the store
 * changes, a pregnancy ended without a successful save, and a nameless child. Button labels are
 * matched in English, so the locale is set before the first test.
 */
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native"

import { createTestApp, requests, serve } from "@/api/testing/services"
import { addUnit, getDayText } from "@/domain/dates"
import { formatPregnancy } from "@/domain/pregnancy"
import type { Kid } from "@/domain/user"
import { userCreators, useSelectCurrentChildren } from "@/store/slices/user"
import { bootstrapI18n, setLocale } from "@/translations/i18n"

import KidDetailScreen from "./KidDetailScreen"
import { KidFormController } from "./KidFormController"

// The id equals that of LEA, so the detail screen finds her in the store without any navigation.
jest.mock("@/navigation/useScreenParams", () => ({ useScreenParams: () => ({ childId: 5 }) }))
// Alerts wait for one another, and so do presses.
jest.setTimeout(20_000)

/**
 * Ages are counted back from today, so the cases near the one-month limit don't shift as time
 * passes.
 */
const dayAgo = (days: number) => getDayText(addUnit(new Date(), -days, "days"))
/**
 * At 400 days she is far older than a month, so saving her unchanged birthday wouldn't bring up
 * the question about the pregnancy.
 */
const LEA: Kid = { id: 5, firstName: "Léa", sex: "f", birthDay: dayAgo(400) }

const Form = ({ onSuccess }: { onSuccess: (child: Kid) => void }) => (
  <KidFormController child={useSelectCurrentChildren()[0]} onSuccess={onSuccess} />
)

interface OpenOptions {
  kids?: Kid[]
  week?: number
  Screen?: typeof Form | typeof KidDetailScreen
}

/** Opens the form of a new or stored child, for a user in a week of pregnancy. */
const open = ({ kids = [], week, Screen = Form }: OpenOptions) => {
  const { store, wrapper: Wrapper } = createTestApp()
  // A pregnancy is counted as 40 weeks, so week 39 puts the due day one week ahead and week 27
  // puts it 13 weeks ahead.
  const dueDay = getDayText(addUnit(new Date(), 40 - (week ?? 0), "weeks"))
  const pregnancy = week ? formatPregnancy({ id: 3, expectedEnd: dueDay }, "en") : undefined
  store.dispatch(userCreators.userSuccess({ id: 1, locale: "en", kids, pregnancy }))
  const onSuccess = jest.fn()
  render(
    <Wrapper>
      <Screen onSuccess={onSuccess} />
    </Wrapper>,
  )
  return { store, onSuccess }
}

const firstName = () => screen.getByTestId("firstName-inputID")
/**
 * The async act lets the form's validation, which runs in promises, settle before the test goes
 * on.
 */
const type = (text: string) => act(async () => fireEvent.changeText(firstName(), text))
/** An alert waits until the one before it has closed. */
const press = async (label: string) => {
  const button = await screen.findByText(label)
  await act(async () => fireEvent.press(button))
}
/**
 * Reads are left out, so only the bodies of saves are compared.
 */
const sent = () => requests.filter(({ method }) => method !== "GET").map(({ body }) => body)

/** Waits, as presses within 400 ms are ignored. */
const pause = () => act(() => new Promise(resolve => setTimeout(resolve, 410)))

beforeAll(async () => {
  await bootstrapI18n()
  await setLocale("en")
})

test("a refetch leaves what is being typed, a new photo starts afresh", async () => {
  const { store } = open({ kids: [LEA] })
  await type("Lé")
  // The copy is a new object with the same content. The starting values depend on the single
  // fields, so the form isn't reset.
  act(() => void store.dispatch(userCreators.userSuccess({ id: 1, kids: [{ ...LEA }] })))
  expect(firstName().props.value).toBe("Lé")
  // The image is one of those fields, so this does reset the form, and the typed "Lé" gives way to
  // the stored name.
  act(() => void store.dispatch(userCreators.addOrUpdateKid({ id: 5, image: "new.jpg" })))
  expect(firstName().props.value).toBe("Léa")
})

test("a child whom the co-parent deletes doesn't take along what is being typed", async () => {
  const { store } = open({ kids: [LEA], Screen: KidDetailScreen })
  await type("Lé")
  // The store no longer has the child, but the screen keeps showing the last one it knew. Without
  // that, the form would turn into one for a new child, with an empty name and another button.
  act(() => void store.dispatch(userCreators.removeKid(5)))
  expect(firstName().props.value).toBe("Lé")
  expect(screen.getByText("Update information")).toBeTruthy()
})

// Each row gives the week of pregnancy, the child's age in days and whether the user is asked.
// Week 27 is the first that counts, and 32 days is more than any calendar month, so the last two
// rows save at once.
test.each([
  ["a newborn late in the pregnancy", 27, 20, true],
  ["a newborn too early", 26, 20, false],
  ["a child of a month", 30, 32, false],
])("%s may have ended it", async (_, week, days, isAsked) => {
  serve(() => ({ data: LEA }))
  open({ kids: [{ ...LEA, birthDay: dayAgo(days) }], week })
  await type("Mia")
  await press("Update information")
  if (isAsked) await screen.findByText("Congratulations")
  else await waitFor(() => expect(sent()).toHaveLength(1))
})

test("the pregnancy ends with the one save that the user has confirmed", async () => {
  const newborn = { ...LEA, birthDay: dayAgo(3) }
  const { store, onSuccess } = open({ kids: [newborn], week: 39 })
  serve(() => ({ status: 500 }))
  // The spaces are trimmed in the payload only. After the failure the field still shows them, as
  // the user typed them.
  await type(" Mia ")
  await press("Update information")
  await press("My pregnancy is over")
  await waitFor(() =>
    expect(sent()).toMatchObject([{ firstName: "Mia", fromExistingPregnancy: true }]),
  )
  await waitFor(() => expect(screen.queryByText("Congratulations")).toBeNull())
  expect(firstName().props.value).toBe(" Mia ")
  // The request said that the pregnancy ends, but the store drops it only after an answer without
  // error.
  expect(store.getState().user.data.pregnancy).toMatchObject({ id: 3 })

  let answer = () => {}
  serve(
    () =>
      new Promise(resolve => {
        // The answer is held back, so that the test can look at the dialog while the save is still
        // running.
        answer = () => resolve({ data: { ...newborn, firstName: "Maya" } })
      }),
  )
  await type("Maya")
  await pause()
  await press("Update information")
  // Declining saves too, with the pregnancy kept. The dialog stays open until the answer has come.
  await press("Later")
  expect(screen.getByText("Congratulations")).toBeTruthy()
  onSuccess.mockImplementation(() => expect(screen.queryByText("Congratulations")).toBeNull())
  await act(async () => answer())
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(1))
  expect(screen.queryByText("Congratulations")).toBeNull()
  expect(sent()).toEqual([
    { firstName: "Maya", sex: "f", birthDay: newborn.birthDay, fromExistingPregnancy: false },
  ])
  expect(store.getState().user.data.pregnancy).toMatchObject({ id: 3 })
})

test("a blank name can't be saved", async () => {
  serve(() => ({ data: LEA }))
  open({})
  // Trimming would make this an empty name, so the form has to stop it before a payload is built.
  await type("   ")
  await press("Confirm")
  expect(sent()).toEqual([])
})
