/*
 * Checks which image addresses receive the user's token. The configured origins are replaced for
 * all tests here and restored at the end.
 */
import { BuildEnv } from "@/platform/start/buildEnv"
import { getImageAuthorization } from "./mediaAuthorization"

const OWN = "https://static.example.org"
/**
 * Has a path on purpose: just the origin of an entry counts, so `/a.jpg` outside `/files` matches
 * too.
 */
const DEVELOPMENT = "http://media.example.org:3030/files"

const settings = jest.replaceProperty(BuildEnv, "MEDIA_ORIGINS", [OWN, DEVELOPMENT])
afterAll(() => settings.restore())

// Parsing lowers the case of scheme and host and drops the default port 443, so those spellings
// match. What stands before an `@` is user information, not the host, and another port or scheme
// makes another origin.
test.each([
  [`${OWN}/a.jpg`, true],
  ["HTTPS://STATIC.EXAMPLE.ORG/a.jpg", true],
  [`${OWN}:443/a.jpg`, true],
  ["http://media.example.org:3030/a.jpg", true],
  ["https://static.evil.example/a.jpg", false],
  ["https://evil.example/static.example.org", false],
  ["https://static.example.org.evil.example/a.jpg", false],
  ["https://static.example.org@evil.example/a.jpg", false],
  ["https://static.example.org:3030/a.jpg", false],
  ["http://static.example.org/a.jpg", false],
  ["http://media.example.org/a.jpg", false],
  ["file:///photo.jpg", false],
  ["static.example.org/a.jpg", false],
  ["https://", false],
])("%s receives the token: %s", (address, isOwn) => {
  const header = isOwn ? { Authorization: "Bearer secret" } : undefined
  expect(getImageAuthorization(address, "secret")).toEqual(header)
  expect(getImageAuthorization(address, null)).toBeUndefined()
})

// Only `ENV` differs from the table above, where the same unencrypted address did receive the
// token.
test("the production build trusts no unencrypted origin", () => {
  const production = jest.replaceProperty(BuildEnv, "ENV", "PROD")
  expect(getImageAuthorization("http://media.example.org:3030/a.jpg", "secret")).toBeUndefined()
  expect(getImageAuthorization(`${OWN}/a.jpg`, "secret")).toBeDefined()
  production.restore()
})
