import type { AxiosRequestConfig } from "axios"

import { appVersion } from "@/platform/device/deviceInfo"
import { DeviceAuth } from "@/platform/identity/deviceSignature"
import { firstDraw } from "@/platform/start/firstDraw"

import { assertPath } from "./paths"

/** The outcome of a request that the server accepted. */
export interface ApiResponse<Data = unknown> {
  data: Data
  status: number
  statusText: string
  config: { params?: Record<string, unknown> }
}

export interface HttpRequest extends AxiosRequestConfig {
  url: string
}

/** Loaded with the first request. Without a network it can't be. */
export const loadTransport = () =>
  import("./transport").catch(({ message }: Error) => {
    throw { name: "NetworkError", code: "ERR_NETWORK", message }
  })

/**
 * Sends a request after the first paint, so that no caller has to wait for it. The request is only
 * built then, signature and token included.
 */
export const send = async <Data>(
  makeRequest: () => HttpRequest | Promise<HttpRequest>,
): Promise<ApiResponse<Data>> => {
  await firstDraw
  const request = await makeRequest()
  assertPath(request.url)
  const { transport, isAxiosError } = await loadTransport()
  try {
    const { data, status, statusText, config } = await transport.request<Data>(request)
    return { data, status, statusText, config: { params: config.params } }
  } catch (error) {
    if (!isAxiosError(error)) throw error
    // Callers get the server's response, or a plain record without a status.
    const { response, message, name, code, config } = error
    throw response ?? { message, name, code, config }
  }
}

/** The headers that prove the app and its device. A request without a body signs {empty: true}. */
export const getDeviceHeaders = (body: unknown = { empty: true }) => ({
  "Content-type": "application/json",
  "X-Device-Auth": DeviceAuth.generateSignature(body),
  "X-Version": appVersion,
})
