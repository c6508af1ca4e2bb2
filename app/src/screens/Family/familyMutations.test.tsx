import { act, renderHook, waitFor } from "@testing-library/react-native"
import { FAMILY_QUERY_KEYS } from "@/api/family"
import { USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { httpGet, setBaseURL } from "@/api/http/mainClient"
import { enrichWithJWTExp, storeCredentials } from "@/api/session/credentials"
import { TOKENS_QUERY_KEYS } from "@/api/session/tokens"
import { createTestApp, createToken, requests, serve } from "@/api/testing/services"
import type { FamilyInvite } from "@/domain/user"
import { AuthCreators } from "@/store/slices/auth"

import { useAcceptFamilyInvite, useDeclineFamilyInvite, useLeaveFamily } from "./familyMutations"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("@/api/testing/storage"))

const ACCOUNT = "/apifo/patients"
const TODO_LISTS = ["todoLists"]

let app: ReturnType<typeof createTestApp>
let status: number

const createTokens = (name: string) => ({
  jwt: createToken(name),
  refreshToken: createToken(`refresh ${name}`),
  jwtExpiresIn: 600,
  refreshTokenExpiresIn: 9000,
})

const getCalls = () => requests.map(({ url }) => new URL(url).pathname)

beforeEach(async () => {
  setBaseURL("http://main.example")
  status = 200
  serve(({ url }) => {
    if (url.endsWith("/refresh")) return { data: createTokens("new") }
    return url.endsWith(ACCOUNT) ? { data: {} } : { status, data: {} }
  })
  app = createTestApp()
  const tokens = enrichWithJWTExp(createTokens("old"))
  await storeCredentials({ refreshToken: tokens.refreshToken })
  app.store.dispatch(AuthCreators.authLogin({ token: tokens.jwt, isLogged: true }))
  const { client } = app
  client.setQueryDefaults(USER_QUERY_KEYS.detail, {
    queryFn: () => httpGet({ url: ACCOUNT }),
  })
  client.setQueryData(TOKENS_QUERY_KEYS, { data: tokens })
  for (const key of [USER_QUERY_KEYS.detail, FAMILY_QUERY_KEYS.coparent, TODO_LISTS])
    client.setQueryData(key, { data: { email: "thomas@demo.example" } })
})

const run = async <Variables,>(
  useHook: () => { mutateAsync: (variables: Variables) => Promise<unknown> },
  variables: Variables,
) => {
  const { result } = renderHook(useHook, { wrapper: app.wrapper })
  await act(() => result.current.mutateAsync(variables).catch(() => {}))
}

test("a change of family renews the token first, then all that told of the former family", async () => {
  await run(useLeaveFamily, undefined)
  await waitFor(() => expect(getCalls()).toHaveLength(3))
  expect(getCalls()).toEqual(["/apifo/family/leave", "/apifo/auth/refresh", ACCOUNT])
  expect(requests[2]?.headers.authorization).toBe(`jwt ${createToken("new")}`)
  const getState = (key: string[]) => app.client.getQueryState(key)
  expect(getState(TODO_LISTS)?.isInvalidated).toBe(true)
  expect(getState(FAMILY_QUERY_KEYS.coparent)?.data).toBeUndefined()
  expect(getState(TOKENS_QUERY_KEYS)?.isInvalidated).toBe(false)
})

test("a failed acceptance changes nothing", async () => {
  status = 400
  await run(useAcceptFamilyInvite, { id: 4 })
  expect(getCalls()).toEqual(["/apifo/family-pending-invite/4/accept"])
  expect(app.client.getQueryState(TODO_LISTS)?.isInvalidated).toBe(false)
})

test.each([
  ["a refusal takes the invitation off the home", 200, [ACCOUNT]],
  ["a failed refusal doesn't open it there again", 500, []],
])("%s", async (_, answer, furtherCalls) => {
  status = answer
  await run(useDeclineFamilyInvite, { id: 4 })
  const paths = ["/apifo/family-pending-invite/4/decline", ...furtherCalls]
  await waitFor(() => expect(getCalls()).toEqual(paths))
})

test("an odd id leads to no other address", async () => {
  const invitation: FamilyInvite = JSON.parse('{"id": ".."}')
  await run(useAcceptFamilyInvite, invitation)
  await run(useDeclineFamilyInvite, invitation)
  expect(requests).toEqual([])
})
