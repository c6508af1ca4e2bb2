import { AxiosError } from "axios"
import { DeviceAuth } from "@/platform/identity/deviceSignature"
import { bootstrapI18n } from "@/translations/i18n"
import { getCategories } from "../content/categories"
import { deleteMany, getMany, getOne, getOneBySlug } from "../content/collections"
import { contentServer, contentService } from "../content/contentClients"
import { auth } from "../session/auth"
import { setBearers } from "../session/bearers"
import { getCredentials, storeCredentials } from "../session/credentials"
import { createToken, requests, serve } from "../testing/services"
import { getErrorStatus, isTransportFailure } from "./errors"
import { httpDelete, httpGet, httpPost, setBaseURL } from "./mainClient"
import { path } from "./paths"
import { writeWithKeys } from "./writeKeys"

// Jest moves this call above the imports, so the factory has to load Node's generator itself. Real
// random values matter here: the test of repeated writes compares keys and expects them to differ.
jest.mock("@/platform/identity/crypto", () => ({
  getUuid: jest.requireActual("node:crypto").randomUUID,
}))
jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

const MAIN = "https://main.example"
const CONTENT = "https://content.example/api"

/**
 * Reads the list at the moment of the call, so it has to come after the awaited request; with
 * nothing sent it gives undefined.
 */
const last = () => requests[requests.length - 1]
const sign = (value: unknown) => DeviceAuth.generateSignature(value)

beforeEach(async () => {
  setBaseURL(MAIN)
  contentService.setURL(CONTENT)
  contentServer.setURL("https://scenarios.example")
  // One test empties the token and the renewal replaces it, so each test has to start from T1
  // again.
  setBearers("T1")
  // A language with a region is needed: one content client is expected to shorten it to "fr", the
  // other to send "fr-CA" whole.
  await bootstrapI18n("fr-CA")
  serve(() => ({ data: { id: 1 } }))
})

describe("main client", () => {
  const url = "/apifo/children"
  // Each row holds the expected body and the value that its signature covers. The two differ
  // without data: the body falls back to {}, while the signature is made from the absent data and
  // so covers {empty: true}. A DELETE with a query has no body at all.
  test.each([
    ["POST with data", () => httpPost({ url, params: { data: { a: 1 } } }), { a: 1 }, { a: 1 }],
    ["POST without data", () => httpPost({ url }), {}, { empty: true }],
    ["DELETE without query", () => httpDelete({ url }), {}, { empty: true }],
    [
      "DELETE with query",
      () => httpDelete({ url, params: { params: { a: 1 } } }),
      undefined,
      { empty: true },
    ],
  ])("%s", async (_name, send, body, signed) => {
    await send()
    expect(last().body).toEqual(body)
    // The signature is worked out again after the request, which only matches as long as equal
    // values give equal signatures.
    expect(last().headers).toMatchObject({
      "X-Device-Auth": sign(signed),
      authorization: "jwt T1",
    })
  })

  test("sends a token only where one belongs", async () => {
    await httpGet({ url, params: { sendToken: false } })
    expect(last().headers).not.toHaveProperty("authorization")
    // An empty token must drop the header altogether, not leave a bare "jwt " in it.
    setBearers("")
    await httpGet({ url })
    expect(last().headers).not.toHaveProperty("authorization")
    setBearers("T1")
    // The client forbids absolute addresses, so axios appends this one to the base address. The
    // request and its token still go to the main server.
    await httpGet({ url: "https://elsewhere.example/apifo" })
    expect(new URL(last().url).origin).toBe(MAIN)
  })

  test("marks a write that is sent again because its answer was lost", async () => {
    // Stands for an open form: it carries the key of an unsettled write over to the next attempt.
    const form = new Map()
    // Sends one write for each status and returns their keys. The request is already in the list
    // when the server is asked, hence the index minus one. `serve` has to start the list anew, or
    // the statuses of a second call would no longer line up with it.
    const keysAfter = async (...statuses: (number | undefined)[]) => {
      serve(() => {
        const status = statuses[requests.length - 1]
        return status ? { status } : undefined
      })
      // The writes must run one after another, because the outcome of each decides the key of the
      // next. The caught failures keep the loop going.
      for (const _ of statuses)
        await writeWithKeys(form, () => httpPost({ url, params: { data: { name: "Max" } } })).catch(
          () => {},
        )
      return requests.map(({ headers }) => headers["Idempotency-Key"])
    }
    // The first write gets no answer and the second a 502, so neither outcome is certain and the
    // key stays. The third succeeds with that same key, which settles the write, and the fourth
    // starts with a new one.
    const [first, second, third, other] = await keysAfter(undefined, 502, 200, 200)
    expect(first).toMatch(/^[\da-f-]{36}$/)
    expect([second, third]).toEqual([first, first])
    expect(other).not.toBe(first)
    // A 400 is a definite answer: nothing is left open, so the corrected write gets its own key.
    const [refused, corrected] = await keysAfter(400, 200)
    expect(refused).not.toBe(corrected)
    // The lost write leaves its key in the map. Once the map is cleared, the same write counts as
    // a new one.
    const [lost] = await keysAfter(undefined)
    form.clear()
    expect(await keysAfter(200)).not.toEqual([lost])
  })

  test("fails with the server's answer, or with a record without a status", async () => {
    serve(() => ({ status: 404, data: { message: "Unknown" } }))
    // Turning the failure into a value lets a request that succeeds by mistake fail the match
    // below, instead of passing unnoticed.
    const refusal = await httpGet({ url }).catch(error => error)
    expect(refusal).toMatchObject({ status: 404, data: { message: "Unknown" }, config: { url } })
    expect(refusal).not.toBeInstanceOf(AxiosError)
    serve(() => undefined)
    const failure = await httpGet({ url }).catch(error => error)
    expect(failure).toMatchObject({ code: "ERR_NETWORK", config: { baseURL: MAIN } })
    // `getErrorStatus` reads a missing status as 0, and `isTransportFailure` depends on that.
    expect(failure).not.toHaveProperty("status")
    expect(isTransportFailure(failure)).toBe(true)
  })
})

describe("paths", () => {
  // In the last row the slash, question mark, equals sign and hash are all escaped. The two dots
  // stay, but followed by %2F they are no longer a segment of their own.
  test.each([
    [12, "/children/12/photos"],
    ["petit-dejeuner", "/children/petit-dejeuner/photos"],
    ["../patients?x=1#y", "/children/..%2Fpatients%3Fx%3D1%23y/photos"],
  ])("encode %s once", (id, expected) => {
    expect(path`/children/${id}/photos`).toBe(expected)
  })

  // Encoding would leave these three parts as they are, so `path` puts a marker in their place. It
  // doesn't throw: `send` finds the marker and rejects with the status 400 before the transport is
  // loaded.
  test.each(["", ".", ".."])("with the part '%s' send nothing and fail as 400", async part => {
    // Functions, so that each call starts inside the loop and its rejection is caught there.
    const calls = [
      () => httpGet({ url: path`/apifo/children/${part}` }),
      () => auth.initSignIn({ provider: part }),
      () => getOne("post")({ id: part, token: "T1" }),
      () => contentService.httpGet(path`/flows/${part}`),
    ]
    for (const call of calls)
      expect(getErrorStatus(await call().catch((error: unknown) => error))).toBe(400)
    expect(requests).toHaveLength(0)
  })
})

describe("content clients", () => {
  test("ask for language and time zone, each by its own rule", async () => {
    const asked = { params: { tz: "Asia/Tokyo", familyAges: ["a", "b"], absent: undefined } }
    await contentService.httpGet("/daily-tip/family", asked)
    const { origin, pathname, searchParams } = new URL(last().url)
    expect(origin + pathname).toBe(`${CONTENT}/daily-tip/family`)
    // The whole list is compared, so order and repetition count: the caller's time zone wins, an
    // array repeats its name with brackets, and the undefined value is left out.
    expect([...searchParams]).toEqual([
      ["locale", "fr"],
      ["tz", "Asia/Tokyo"],
      ["familyAges[]", "a"],
      ["familyAges[]", "b"],
    ])
    // This client does the opposite: what the caller gives for language and time zone is
    // overruled.
    await contentServer.httpGet("/flows/1", { params: { locale: "en", tz: "Asia/Tokyo" } })
    const query = new URL(last().url).searchParams
    expect(query.get("locale")).toBe("fr-CA")
    expect(query.get("tz")).not.toBe("Asia/Tokyo")
  })

  test("only the content service takes another token; a body is signed as it is sent", async () => {
    await contentService.httpPost("/post-favorite", { token: "T2" })
    // Unlike the main client, a missing body is signed here as the {} that is really sent.
    expect(last()).toMatchObject({
      body: {},
      headers: { "qel-jwt": "T2", "X-Device-Auth": sign({}) },
    })
    await contentServer.httpPost("/recipe-trackers", { token: "T2", data: { id: 1 } })
    expect(last().headers["qel-jwt"]).toBe("T1")
  })

  // Only the exact origin counts: scheme, host and port. In the fifth row the text before the @ is
  // user information and the host is evil.example; the last row takes over the scheme but names
  // another host.
  test.each([
    ["/trackers", true],
    [`${CONTENT}/trackers`, true],
    ["https://content.example:8443/trackers", false],
    ["http://content.example/trackers", false],
    ["https://content.example@evil.example/trackers", false],
    ["//evil.example/trackers", false],
  ])("%s is shown token and signature: %s", async (url, isShown) => {
    await contentService.httpGet(url, { token: "T2" })
    expect("qel-jwt" in last().headers).toBe(isShown)
    expect("X-Device-Auth" in last().headers).toBe(isShown)
  })
})

describe("collections", () => {
  // Page 1 holds the ids 1 and 1.5, page 3 holds 3 and 3.5 and is the last. Distinct ids show a
  // page that is missing, doubled or out of order.
  const pageOf = (page: number) => ({
    docs: [{ id: page }, { id: page + 0.5 }],
    hasNextPage: page < 3,
    page,
    totalPages: 3,
  })

  test("are read page by page into one", async () => {
    serve(({ url }) => ({ data: pageOf(Number(new URL(url).searchParams.get("page"))) }))
    const read = getMany<{ id: number }>("post", { limit: 1, depth: 2 })
    // The totals describe the merged list, not the server's: one page with six documents.
    expect(await read({ token: "T1" })).toMatchObject({
      docs: [{ id: 1 }, { id: 1.5 }, { id: 2 }, { id: 2.5 }, { id: 3 }, { id: 3.5 }],
      hasNextPage: false,
      totalPages: 1,
      totalDocs: 6,
    })
    expect(requests).toHaveLength(3)
    // The caller's limit of 1 gives way to 1000 when everything is read.
    expect(last().url).toContain("limit=1000")
    expect(last().headers).not.toHaveProperty("X-Device-Auth")
    // A single page comes back as served. It also shows that the page number is sent: without it,
    // Number(null) would ask for page 0.
    expect(await read({ token: "T1", all: false })).toMatchObject(pageOf(1))
  })

  test("a missing document is told with the number 404", async () => {
    // The server accepts the request and finds nothing, so the 404 is made by the client.
    serve(() => ({ data: { docs: [] } }))
    const error = await getOneBySlug("post")({ slug: "gone" }).catch(failure => failure)
    expect(error).toMatchObject({
      message: "Document from post with slug gone not found",
      code: "404",
      status: 404,
    })
    expect(new URL(last().url).searchParams.get("where[slug][equals]")).toBe("gone")
    expect(last().headers).not.toHaveProperty("qel-jwt")
  })

  test("refusals carry the service's sentence, silence is a lost network", async () => {
    // The sentence sits in a list inside the body and has to be lifted to `message`.
    serve(() => ({ status: 500, data: { errors: [{ message: "No database" }] } }))
    const where = { id: { equals: 1 } }
    await expect(deleteMany("T1", { collection: "post", where })).rejects.toMatchObject({
      status: 500,
      message: "No database",
    })
    serve(() => undefined)
    expect(isTransportFailure(await getMany("post")({}).catch(error => error))).toBe(true)
  })

  test("aren't asked without a token where one is needed", async () => {
    const error = await getCategories({}).catch(failure => failure)
    expect(error).toMatchObject({ message: "No token", code: "NO_TOKEN" })
    // As a 401 the failure is among those that `shouldRetry` never repeats.
    expect(getErrorStatus(error)).toBe(401)
    expect(requests).toHaveLength(0)
  })
})

describe("renewal", () => {
  const renewed = () => ({
    jwt: createToken("new"),
    refreshToken: "R2",
    jwtExpiresIn: 600,
    refreshTokenExpiresIn: 9000,
  })

  test("sends the stored refresh token and leaves the new tokens everywhere", async () => {
    // Has to come first: the authorization header of a renewal is read from the stored credentials
    // while the request is being built.
    await storeCredentials({ refreshToken: "R1" })
    const tokens = renewed()
    serve(() => ({ data: tokens }))
    const before = Date.now()
    const { data } = await auth.refreshToken()
    expect(requests[0]).toMatchObject({ body: {}, headers: { authorization: "refresh R1" } })
    // The token lasts 600 seconds but is noted as ending after 570, half a minute early. Rounding
    // to seconds absorbs the few milliseconds that the call takes.
    expect(Math.round((Number(data.jwtExp) - before) / 1000)).toBe(570)
    expect(await getCredentials()).toMatchObject({ refreshToken: "R2" })
    await httpGet({ url: "/apifo/patients" })
    expect(last().headers.authorization).toBe(`jwt ${tokens.jwt}`)
    await contentService.httpGet("/trackers")
    expect(last().headers["qel-jwt"]).toBe(tokens.jwt)
  })
})
