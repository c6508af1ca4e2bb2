/*
 * Checks which video addresses are accepted, with the build environment set for each case.
 */
import { BuildEnv } from "@/platform/start/buildEnv"

import { isSafeVideoAddress } from "./videoAddress"

/**
 * The tests change the shared BuildEnv object in place, so a copy is taken up front and written
 * back after each test.
 */
const env = { ...BuildEnv }
afterEach(() => Object.assign(BuildEnv, env))

// Port 4001 fails because an origin includes the port, and only the one of PAYLOAD_URL counts as
// local.
test.each([
  ["https://player.example/1", true],
  ["http://127.0.0.1:4000/files/1", true],
  ["http://127.0.0.1:4001/files/1", false],
  ["http://player.example/1", false],
  ["javascript:alert(1)", false],
  [" JavaScript:alert(1)", false],
  ["data:text/html,<p>", false],
  ["/files/1", false],
  ["", false],
])("%s is shown: %s", (address, expected) => {
  Object.assign(BuildEnv, { PAYLOAD_URL: "http://127.0.0.1:4000/content", ENV: "LOCAL" })
  expect(isSafeVideoAddress(address)).toBe(expected)
})

// Repeats an address that is accepted above; only ENV differs.
test("in production every video is secure", () => {
  Object.assign(BuildEnv, { PAYLOAD_URL: "http://127.0.0.1:4000/content", ENV: "PROD" })
  expect(isSafeVideoAddress("http://127.0.0.1:4000/files/1")).toBe(false)
})
