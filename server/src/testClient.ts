/*
 * Gives tests a small HTTP client for a running server. Requests go through one function, `call`,
 * which turns an answer into its status and its parsed or plain body without judging the status.
 * `signIn` logs in with a client that has no token, then builds a second one that carries the
 * token it received.
 */
import assert from "node:assert/strict"
import { DEMO_PASSWORD } from "./demo/accounts.ts"

interface Answer {
  status: number
  // biome-ignore lint/suspicious/noExplicitAny: tests state what they expect of an answer
  data: any
}

/** A client that sends requests like the app, optionally signed in. */
export const createClient = (address: string, token?: string) => {
  const call = async (
    method: string,
    path: string,
    body?: unknown,
    headers: Record<string, string> = {},
  ): Promise<Answer> => {
    // A full address is used as it is, so links taken from messages work too. Headers given by the
    // caller come last and replace the defaults. Redirects are returned rather than followed, so a
    // test can check them.
    const answer = await fetch(path.startsWith("http") ? path : address + path, {
      method,
      headers: {
        "content-type": "application/json",
        ...(token && { authorization: `jwt ${token}` }),
        ...headers,
      },
      body: body === undefined ? undefined : JSON.stringify(body),
      redirect: "manual",
    })
    const text = await answer.text()
    const isJson = answer.headers.get("content-type")?.includes("json")
    return { status: answer.status, data: isJson ? JSON.parse(text) : text }
  }

  // Other methods than GET send at least `{}`, so that their JSON body is never empty.
  const main = (method: string, path: string, body?: unknown, headers?: Record<string, string>) =>
    call(method, `/main/apifo/${path}`, method === "GET" ? undefined : (body ?? {}), headers)

  return {
    call,
    main,
    /** Requests a dated list. */
    list: (path: string, filter: Record<string, unknown>) =>
      main("GET", `${path}?filter=${encodeURIComponent(JSON.stringify(filter))}`),
    /** Opens the link that proves an e-mail address. */
    confirmEmail: async (to: string) => {
      const { data } = await call("GET", `/demo/messages?to=${encodeURIComponent(to)}`)
      // Takes the first message that has a link; if there is none, the destructuring throws and
      // the test fails here.
      const { link } = data.find((message: { link?: string }) => message.link)
      return call("GET", link)
    },
    /** The code in the newest message to somebody. */
    lastCode: async (to: string): Promise<string> =>
      (await call("GET", `/demo/messages?to=${encodeURIComponent(to)}`)).data[0]?.code,
  }
}

export const signIn = async (address: string, firstName: string) => {
  const body = { email: `${firstName.toLowerCase()}@demo.example`, password: DEMO_PASSWORD }
  const { status, data } = await createClient(address).main("POST", "auth/login", body)
  assert.equal(status, 200)
  return { ...createClient(address, data.tokens.jwt), tokens: data.tokens, appUser: data.appUser }
}
