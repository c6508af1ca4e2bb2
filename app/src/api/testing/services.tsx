import { request as sendByNode } from "node:http"
import { QueryClientProvider } from "@tanstack/react-query"
import axios, {
  AxiosError,
  AxiosHeaders,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from "axios"
import type { ReactNode } from "react"
import { Provider } from "react-redux"

import { createStore } from "@/store/store"

import { createQueryClient } from "../http/queryClient"
import { searchTransport, transport } from "../http/transport"

/** A request as a server sees it. */
export interface SeenRequest {
  method: string
  url: string
  headers: Record<string, string>
  body: unknown
}

interface Answer {
  status?: number
  data?: unknown
}

type Server = (request: SeenRequest) => Answer | undefined | Promise<Answer | undefined>

let server: Server = () => ({})
export let requests: SeenRequest[] = []

/** Answers all requests of a test; a server that gives nothing stands for a lost network. */
export const serve = (answer: Server) => {
  server = answer
  requests = []
}

/** Where addresses lead that the build leaves without a host. */
const LOCAL = "http://local.example"

/** Sends the requests on to a server that runs. */
export const forwardTo =
  (address: string): Server =>
  ({ method, url, headers, body }) =>
    new Promise(resolve => {
      const content = body === undefined ? "" : JSON.stringify(body)
      const sent = sendByNode(url.replace(LOCAL, address), {
        method,
        headers: { ...headers, "Content-Length": Buffer.byteLength(content) },
      })
      sent.on("response", response => {
        const parts: Buffer[] = []
        response.on("data", part => parts.push(part))
        response.on("end", () => {
          const text = Buffer.concat(parts).toString()
          resolve({ status: response.statusCode, data: text && JSON.parse(text) })
        })
      })
      sent.on("error", () => resolve(undefined))
      sent.end(content)
    })

const answerRequest = async (config: InternalAxiosRequestConfig): Promise<AxiosResponse> => {
  const seen = {
    method: String(config.method).toUpperCase(),
    url: new URL(axios.getUri(config), LOCAL).href,
    headers: JSON.parse(JSON.stringify(config.headers)),
    body: config.data === undefined ? undefined : JSON.parse(config.data),
  }
  requests.push(seen)
  const answer = await server(seen)
  const request = {}
  if (config.signal?.aborted) throw new axios.CanceledError()
  if (!answer) throw new AxiosError("Network Error", AxiosError.ERR_NETWORK, config, request)
  const { status = 200, data = "" } = answer
  const headers = new AxiosHeaders()
  const response = { status, statusText: String(status), data, headers, config, request }
  if (status < 300) return response
  throw new AxiosError(`Status ${status}`, undefined, config, request, response)
}

transport.defaults.adapter = answerRequest
searchTransport.defaults.adapter = answerRequest

/** A store and a cache of their own, and the providers for hooks that use them. */
export const createTestApp = () => {
  const store = createStore()
  const client = createQueryClient(store.dispatch)
  const { queries, mutations } = client.getDefaultOptions()
  // A cache time of minutes keeps Jest waiting; tests don't wait between attempts.
  client.setDefaultOptions({
    queries: { ...queries, gcTime: Number.POSITIVE_INFINITY, retryDelay: 1 },
    mutations: { ...mutations, gcTime: Number.POSITIVE_INFINITY },
  })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    </Provider>
  )
  return { store, client, wrapper }
}

const toBase64Url = (value: unknown) => Buffer.from(JSON.stringify(value)).toString("base64url")

const ISSUED_AT = Math.floor(Date.now() / 1000)

/** A token that can be decoded; the same name gives the same token. */
export const createToken = (name: string) => {
  const user = { id: 7, email: "zoe@demo.example", firstName: "Zoé", familyId: 3 }
  return `e30.${toBase64Url({ ...user, iat: ISSUED_AT, exp: ISSUED_AT + 3600 })}.${name}`
}
