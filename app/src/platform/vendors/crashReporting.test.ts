/*
 * Checks what leaves the device when errors are reported, and which reports are dropped. Spies
 * take the place of the two sending methods of `crashReporter`, so the tests run the real cleaning
 * and then read the arguments that would have been sent. Reports that the client catches itself
 * don't pass there, so `cleanReport` and `cleanBreadcrumb` are called directly.
 */
import { crashReporter } from "./crashReporter"
import {
  captureException,
  captureMessage,
  shouldDropOAuthSystemWebAuthAppHang,
  shouldDropReport,
} from "./crashReporting"
import { cleanBreadcrumb, cleanReport, protectSecret } from "./crashReportPrivacy"

/**
 * Its later parts are shorter than 16 characters, so inside a longer text only the "eyJ" branch of
 * the token pattern finds it.
 */
const JWT = "eyJhbGciOiJIUzI1NiJ9.eyJpZCI6MX0.c2lnbmF0dXJl"

/**
 * This works because `crashReporting` looks the method up on `crashReporter` at each call.
 */
const sentException = jest.spyOn(crashReporter, "captureException").mockImplementation()
const sentMessage = jest.spyOn(crashReporter, "captureMessage").mockImplementation()

/** Everything that would leave the device, as one text. */
const getSent = () =>
  JSON.stringify([...sentException.mock.calls, ...sentMessage.mock.calls], (_, value) =>
    value instanceof Error ? `${value.name}: ${value.message}` : value,
  )

// Clearing empties the recorded calls but keeps the empty implementations.
beforeEach(() => {
  sentException.mockClear()
  sentMessage.mockClear()
})

/**
 * What must stay on the device contains "secret" or the token, so one pattern can look for all of
 * it.
 */
const answer = {
  status: 500,
  statusText: "Server Error",
  data: { message: "Broken", pregnancy: "secret-body" },
  headers: { "set-cookie": "secret-cookie" },
  config: {
    url: "/apifo/patients?email=secret-query",
    headers: { authorization: `jwt ${JWT}` },
    data: "secret-request",
  },
  request: {},
}

// The request's settings are found in three places: on the value itself, under `response`, and on
// an error without an answer. The last has no status, so its text starts with "no answer".
test.each([
  ["a server's answer", answer],
  ["an error of the HTTP client", Object.assign(new Error("x"), { response: answer })],
  ["a lost connection", { message: "Network Error", code: "ERR", config: answer.config }],
])("%s leaves as status, path and message only", (_, failure) => {
  captureException(failure)
  // Here the failure lies inside the extra values, so `cleanExtra` has to recognise it.
  captureMessage("A step failed", { extra: { failure } })
  const sent = getSent()
  expect(sent).toContain("/apifo/patients")
  expect(sent).not.toMatch(/secret|eyJ|authorization/)
})

test("tokens, query keys and health records never leave", () => {
  // This text has no dots and fits no token pattern: it is hidden only because it was registered.
  protectSecret("token", "opaque-token")
  captureException(new Error("Refused opaque-token"), {
    queryKey: ["childFeeding", 42, { day: "2025-01-02" }],
    userData: { weight: 61, mood: "SAD" },
    externalData: [{ cycle: 28 }],
    called: "/apifo/child-feeding?filter={ start }",
    header: `jwt ${JWT}`,
    short: "abc.def.ghi",
    version: "1.6.0",
  })
  const [error, extra] = sentException.mock.calls[0]
  expect(error).toEqual(new Error("Refused [token]"))
  // "abc.def.ghi" has three parts and counts as a token; "1.6.0" has three too, but passes as a
  // version. Health records keep their field names, and a query key keeps its first part.
  expect(extra).toEqual({
    queryKey: ["childFeeding", "[value]", "[value]"],
    userData: ["weight", "mood"],
    externalData: [["cycle"]],
    called: "/apifo/child-feeding",
    header: "jwt [token]",
    short: "[token]",
    version: "1.6.0",
  })
})

test("what the reporter catches by itself leaves as clean", () => {
  const rejection = { exception: { values: [{ type: "Error", value: `Refused ${JWT}` }] } }
  // The `__serialized__` field is what makes `cleanReport` clean the extra values.
  const report = cleanReport({ ...rejection, extra: { __serialized__: answer } })
  const request = { url: "/apifo/patients?email=secret-query", method: "GET", status_code: 500 }
  // The request is rebuilt from its address, method and status, which loses the body. The console
  // line becomes null, and the navigation step has no address and stays whole.
  const steps = [
    { category: "xhr", data: { ...request, request_body: "secret-request" } },
    { category: "console", message: "secret-line", data: { arguments: ["secret-line"] } },
    { category: "navigation", data: { from: "homeTab", to: "chatTab" } },
  ].map(cleanBreadcrumb)
  const sent = JSON.stringify([report, steps])
  for (const useful of ["Refused", "/apifo/patients", "500", "chatTab"])
    expect(sent).toContain(useful)
  expect(sent).not.toMatch(/secret|eyJ|authorization/)
})

test("reporting never fails towards its caller", () => {
  // Only the first call throws, the one for undefined. The circular value tests the cleaning,
  // which ends at its deepest level with "[value]".
  sentException.mockImplementationOnce(() => {
    throw new Error("No reporter")
  })
  const circular: Record<string, unknown> = {}
  circular.self = circular
  const report = () => [undefined, null, circular].map(value => captureException(value))
  expect(report).not.toThrow()
})

const hang = (name: string, mechanism = "AppHang") => ({
  exception: {
    values: [{ mechanism: { type: mechanism }, stacktrace: { frames: [{ function: name }] } }],
  },
})

test("reports that nobody can act on are dropped", () => {
  const diskFull = {
    message: "Failed to write manifest file",
    exception: { values: [{ type: "RCTAsyncLocalStorage", value: "at manifest.json" }] },
  }
  const connection = (type: string) => ({
    exception: { values: [{ type, value: "Failed to initialize connection" }] },
  })
  expect(shouldDropReport(diskFull)).toBe(true)
  // Without the exception two of the three needed texts are missing, so the report stays.
  expect(shouldDropReport({ ...diskFull, exception: undefined })).toBe(false)
  expect(shouldDropReport(connection("Error"))).toBe(true)
  expect(shouldDropReport(connection("TypeError"))).toBe(false)
  expect(shouldDropOAuthSystemWebAuthAppHang(hang("-[ASWebAuthenticationSession start]"))).toBe(
    true,
  )
  expect(shouldDropOAuthSystemWebAuthAppHang(hang("main"))).toBe(false)
  // The frame fits, but nothing in the report says that the app hung.
  expect(shouldDropOAuthSystemWebAuthAppHang(hang("ASWebAuthenticationSession", "other"))).toBe(
    false,
  )
})
