import axios, { type AxiosInstance, type AxiosRequestConfig } from "axios"
import { appVersion } from "@/platform/deviceInfo"
import { DeviceAuth } from "@/platform/deviceSignature"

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

const TIMEOUT = 20_000

let transport: AxiosInstance | undefined

/** Made for the first request, which comes after the first screen. */
export const getTransport = () => {
  transport ??= axios.create({ timeout: TIMEOUT, withCredentials: true })
  return transport
}

/** What callers read of a failure: the server's answer, or a plain record without a status. */
const toFailure = (error: unknown) => {
  if (!axios.isAxiosError(error)) return error
  const { response, message, name, code, config } = error
  return response ?? { message, name, code, config }
}

export const send = async <Data>(request: HttpRequest): Promise<ApiResponse<Data>> => {
  assertPath(request.url)
  try {
    const { data, status, statusText, config } = await getTransport().request<Data>(request)
    return { data, status, statusText, config: { params: config.params } }
  } catch (error) {
    throw toFailure(error)
  }
}

/** The headers that prove the app and its device. A request without a body signs {empty: true}. */
export const getDeviceHeaders = (body: unknown = { empty: true }) => ({
  "Content-type": "application/json",
  "X-Device-Auth": DeviceAuth.generateSignature(body),
  "X-Version": appVersion,
})
