import { digest } from "@/platform/identity/digest"

import { getCredentials } from "../session/credentials"
import { getDeviceHeaders, send } from "./http"
import { withWriteKey } from "./writeKeys"

export interface ApiRequestOptions {
  /** Below the base address; parts that vary are written with `path`. */
  url: string
  params?: {
    /** The body of a POST, PUT or PATCH. */
    data?: unknown
    /** The query of a GET or DELETE. */
    params?: Record<string, unknown>
    sendToken?: boolean
  }
  timeout?: number
  /** Proves the session with the refresh token: only a renewal does. */
  refreshAuthentication?: boolean
}

let baseURL = ""
let bearer = ""

export const setBaseURL = (url: string) => {
  baseURL = url
}

export const setAuthorizationBearer = (token?: string | null) => {
  bearer = token ?? ""
}

const getAuthorization = async ({ params, refreshAuthentication }: ApiRequestOptions) => {
  if (refreshAuthentication) return `refresh ${(await getCredentials()).refreshToken ?? ""}`
  return bearer && params?.sendToken !== false ? `jwt ${bearer}` : undefined
}

const request = async <Data>(
  method: string,
  options: ApiRequestOptions,
  content: { data?: unknown; params?: Record<string, unknown> },
) => {
  const sendWith = (headers?: Record<string, string>) =>
    send<Data>(async () => {
      const authorization = await getAuthorization(options)
      return {
        method,
        baseURL,
        // The token must not follow a full address to another server.
        allowAbsoluteUrls: false,
        url: options.url,
        timeout: options.timeout,
        headers: {
          ...getDeviceHeaders(options.params?.data ?? undefined),
          ...(authorization && { authorization }),
          ...headers,
        },
        ...content,
      }
    })
  if (method === "GET") return sendWith()
  // The digest stands for the body: nothing that was typed stays in memory.
  return withWriteKey(digest(JSON.stringify([method, options.url, content])), key =>
    sendWith({ "Idempotency-Key": key }),
  )
}

export const httpGet = <Data>(options: ApiRequestOptions) =>
  request<Data>("GET", options, { params: options.params?.params })

export const httpPost = <Data>(options: ApiRequestOptions) =>
  request<Data>("POST", options, { data: options.params?.data ?? {} })

export const httpPut = <Data>(options: ApiRequestOptions) =>
  request<Data>("PUT", options, { data: options.params?.data ?? {} })

export const httpPatch = <Data>(options: ApiRequestOptions) =>
  request<Data>("PATCH", options, { data: options.params?.data ?? {} })

export const httpDelete = <Data>(options: ApiRequestOptions) => {
  const params = options.params?.params
  return request<Data>("DELETE", options, params ? { params } : { data: {} })
}
