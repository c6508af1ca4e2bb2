/*
 * Runs the hook against a fake server with a filled store, query cache and key-value storage, and
 * looks at what is left of them. One test lets the server accept, the other refuse.
 */
import { act, renderHook } from "@testing-library/react-native"

import { logDeactivateAccount } from "@/analytics/accountEvents"
import { setBaseURL } from "@/api/http/mainClient"
import { TOKENS_QUERY_KEYS } from "@/api/session/tokens"
import { createTestApp, createToken, serve } from "@/api/testing/services"
import { keyValueStorage } from "@/platform/device/keyValueStorage"
import { AuthCreators } from "@/store/slices/auth"
import { userCreators } from "@/store/slices/user"

import { useAccountDeactivate } from "./useAccountDeactivate"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("@/api/testing/storage"))
jest.mock("@/analytics/accountEvents")

/**
 * Every place is filled first, so an empty result proves a removal: one cached query, the user
 * with id 7 and a stored note.
 */
const deactivate = async (status: number) => {
  setBaseURL("http://main.example")
  serve(() => ({ status }))
  const { store, client, wrapper } = createTestApp()
  const jwt = createToken("first")
  client.setQueryData(TOKENS_QUERY_KEYS, { data: { jwt, refreshToken: "r", jwtExpiresIn: 3600 } })
  store.dispatch(AuthCreators.authLogin({ token: jwt, isLogged: true }))
  store.dispatch(userCreators.userSuccess({ id: 7, firstName: "Zoé" }))
  await keyValueStorage.setItem("note", "kept")

  const { result } = renderHook(useAccountDeactivate, { wrapper })
  // Turns a rejection into true rather than letting it throw, so the state after a refusal can
  // still be read.
  const failed = await act(() =>
    result.current.mutateAsync().then(
      () => false,
      () => true,
    ),
  )
  return {
    failed,
    isLogged: store.getState().auth.isLogged,
    user: store.getState().user.data,
    note: await keyValueStorage.getItem("note"),
    queries: client.getQueryCache().getAll().length,
  }
}

test("a closed account leaves nothing behind, even when the event for it fails", async () => {
  // The hook reports this rejection and goes on, so the removal below must still happen.
  jest.mocked(logDeactivateAccount).mockRejectedValue(new Error("no sink"))
  expect(await deactivate(200)).toEqual({
    failed: false,
    isLogged: false,
    user: {},
    note: null,
    queries: 0,
  })
})

test("a refusal changes nothing", async () => {
  // Matches partially, as the user still holds its id besides the name.
  expect(await deactivate(403)).toMatchObject({
    failed: true,
    isLogged: true,
    user: { firstName: "Zoé" },
    note: "kept",
    queries: 1,
  })
})
