/*
 * Runs the real store and its persistence against storages held in memory. A second call of start
 * plays the next launch: it builds a new store that reads what the earlier one left behind. The
 * fake clock decides when the delayed write happens, so tests can look just before and just after
 * it.
 */
import { onAppStateChange } from "@/platform/device/appState"
import { keyValueStorage } from "@/platform/device/keyValueStorage"
import { secureStorage } from "@/platform/identity/secureStorage"
import { persist } from "./persistence"
import { AuthCreators } from "./slices/auth"
import { draftChatMessageCreators } from "./slices/chatDraftMessages"
import { appointmentCreators } from "./slices/consultationAppointment"
import { routeCreators } from "./slices/routes"
import { therapyAppointmentCreators } from "./slices/therapyConsultationAppointment"
import { createStore } from "./store"

jest.mock("@/platform/device/appState", () => ({ onAppStateChange: jest.fn() }))

jest.mock("@/platform/device/keyValueStorage", () => ({ keyValueStorage: mockStorage() }))
jest.mock("@/platform/identity/secureStorage", () => ({ secureStorage: mockStorage() }))

/**
 * Jest lifts the mock calls above the imports and lets their factories use outside names only if
 * these begin with "mock"; as a function declaration this one is hoisted too. Each call makes its
 * own map, which keeps the two storages apart.
 */
function mockStorage() {
  const entries = new Map<string, string>()
  return {
    getItem: jest.fn(async (key: string) => entries.get(key) ?? null),
    setItem: jest.fn(async (key: string, value: string) => void entries.set(key, value)),
    removeItem: jest.fn(async (key: string) => void entries.delete(key)),
  }
}

/** Starts the app, up to the moment when the stored state is restored. */
const start = async () => {
  // The earlier store isn't shut down: it stays subscribed, and a pending write of its own would
  // still run if the clock moved on.
  const store = createStore()
  const persisted = persist(store)
  await persisted.restored
  return { store, persisted }
}

const draft = (message: string) => draftChatMessageCreators.setDraft({ discussionId: 1, message })

/**
 * A missing entry is read as null instead of failing in JSON.parse.
 */
const readEntry = async () => JSON.parse((await keyValueStorage.getItem("root")) ?? "null")

beforeEach(async () => {
  // The date is fixed because the weeks and months of a pregnancy are counted up to today.
  jest.useFakeTimers({ now: new Date("2025-03-01T12:00:00") })
  // The maps outlive a test and clearing the mocks doesn't empty them, so both entries are removed
  // by hand.
  await keyValueStorage.removeItem("root")
  await secureStorage.removeItem("token")
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

test("changes are written once a second, and only what is to survive", async () => {
  const { store } = await start()
  // Restoring schedules a first write, as nothing counts as saved yet. It has to pass before
  // writes are counted.
  await jest.advanceTimersByTimeAsync(1000)
  jest.mocked(keyValueStorage.setItem).mockClear()
  // The first draft starts the timer and the next two find it running. The write reads the state
  // when the timer ends, so it stores "abc".
  for (const message of ["a", "ab", "abc"]) store.dispatch(draft(message))
  store.dispatch(routeCreators.setCurrentRoute("homeTab"))
  await jest.advanceTimersByTimeAsync(999)
  expect(keyValueStorage.setItem).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(1)
  expect(keyValueStorage.setItem).toHaveBeenCalledTimes(1)
  // The route isn't among the keys that are kept, so changing it schedules no write even in five
  // seconds.
  store.dispatch(routeCreators.setCurrentRoute("chatTab"))
  await jest.advanceTimersByTimeAsync(5000)
  expect(keyValueStorage.setItem).toHaveBeenCalledTimes(1)

  const { store: next } = await start()
  expect(next.getState().chatDraftMessages).toEqual({ 1: "abc" })
  expect(next.getState().routes).toEqual({})
})

test("leaving the app saves at once; a kill loses only the last second", async () => {
  const { store } = await start()
  store.dispatch(draft("saved"))
  // The calls were cleared before the test, so the first one holds the handler that this store
  // registered.
  const [tell] = jest.mocked(onAppStateChange).mock.calls[0]
  tell("background")
  // This change only starts the timer of a second, which the clock never reaches: it is lost as in
  // a kill.
  store.dispatch(draft("lost"))
  const { store: next } = await start()
  expect(next.getState().chatDraftMessages).toEqual({ 1: "saved" })
})

test("the access token lives in secure storage alone", async () => {
  const { store, persisted } = await start()
  store.dispatch(AuthCreators.authLogin({ isLogged: true, token: "access" }))
  await persisted.flush()
  expect((await readEntry()).state.auth).toMatchObject({ isLogged: true })
  expect(await keyValueStorage.getItem("root")).not.toContain("access")

  const { store: next } = await start()
  expect(next.getState().auth).toMatchObject({ isLogged: true, token: "access" })
  // Ending the login this way leaves the token in the store, so it stays in secure storage;
  // authLogout below removes it from both.
  next.dispatch(AuthCreators.setIsLogged({ isLogged: false, password: true }))
  // The token is passed on at every change of the store, not after a second, so letting pending
  // promises settle is enough.
  await jest.advanceTimersByTimeAsync(0)
  expect(await secureStorage.getItem("token")).toBe("access")
  next.dispatch(AuthCreators.authLogout())
  await jest.advanceTimersByTimeAsync(0)
  expect(await secureStorage.getItem("token")).toBeNull()
})

test("a token in an older entry moves to secure storage", async () => {
  // Here the token is still part of the entry. Restoring must take it from there, and the next
  // write must leave it out.
  const auth = { isLogged: true, token: "older", scenarios: [] }
  await keyValueStorage.setItem("root", JSON.stringify({ version: 6, state: { auth } }))
  const { store, persisted } = await start()
  expect(store.getState().auth.token).toBe("older")
  await persisted.flush()
  expect((await readEntry()).state.auth).not.toHaveProperty("token")
  expect(await secureStorage.getItem("token")).toBe("older")
})

test.each([
  "",
  "{",
  "null",
  '{"state":{}}',
  '{"version":6,"state":{"user":5,"auth":[],"localization":null}}',
  '{"version":6,"state":{"user":{"data":null}}}',
])("an entry that can't be used (%s) gives a clean start", async text => {
  await keyValueStorage.setItem("root", text)
  // A token without a usable entry must not bring a session back: the state equals that of a new
  // store, and the token is removed.
  await secureStorage.setItem("token", "stale")
  const { store } = await start()
  expect(store.getState()).toEqual(createStore().getState())
  await jest.advanceTimersByTimeAsync(0)
  expect(await secureStorage.getItem("token")).toBeNull()
})

test("a restored pregnancy is dated anew", async () => {
  // The stored 3 weeks are out of date. From 15 January to 1 March are 45 days, six full weeks,
  // and amenorrhea counts two more, which gives 8. One month has passed and the second is running.
  const pregnancy = { id: 7, expectedEnd: "2025-10-15", start: "2025-01-15", amenorrheaWeeks: 3 }
  const data = { id: 1, pregnancy, previousPregnancy: pregnancy, pregnancies: [pregnancy] }
  const entry = { version: 6, state: { user: { data, isFetching: false } } }
  await keyValueStorage.setItem("root", JSON.stringify(entry))
  const { store } = await start()
  const today = { amenorrheaWeeks: 8, currentMonth: 2, elapsedMonths: 1 }
  expect(store.getState().user.data).toMatchObject({
    pregnancy: today,
    previousPregnancy: today,
    pregnancies: [today],
  })
})

test("a consultation's draft survives a restart only when it is paid", async () => {
  const { store, persisted } = await start()
  store.dispatch(appointmentCreators.setChildId(7))
  store.dispatch(therapyAppointmentCreators.setReason("sleep"))
  // Only this draft gets a paid intent, so its child is restored with it, while the reason of the
  // unpaid therapy draft is dropped.
  store.dispatch(appointmentCreators.setPaidIntent({ id: "pi_1", categoryId: 3 }))
  await persisted.flush()
  const { store: next } = await start()
  expect(next.getState().consultationAppointment).toMatchObject({
    childId: 7,
    paidIntent: { id: "pi_1", categoryId: 3 },
  })
  expect(next.getState().therapyConsultationAppointment.reason).toBe("")
})
