/*
 * Creates the two HTTP clients that the app uses for content, both from one factory. Each client
 * keeps its own base address and session token in a closure; both are empty until the setters are
 * called, and requests read them when they are built. The clients differ only in their rules: how
 * a query is completed and whether a caller may bring another token.
 */
import { getDeviceCalendar } from "@/platform/device/deviceInfo"
import { defaultLocale } from "@/translations/i18n"
import { getDeviceHeaders, send } from "../http/http"
import { path } from "../http/paths"
import { getPayloadLocaleParams } from "./contentLocale"
import { dropEmptyFields } from "./emptyFields"

type Query = Record<string, unknown>

interface ContentRequestOptions {
  params?: Query
  /** The body of a POST or PUT. */
  data?: unknown
  /** An access token to send instead of the session's; only the content service takes one. */
  token?: string
  /**
   * False sends the request without any token, even if one is given in the options.
   */
  sendToken?: boolean
  signal?: AbortSignal
}

interface Rules {
  completeQuery: (url: string, params?: Query) => Query
  takesOtherTokens: boolean
}

/**
 * An empty time zone falls back too, not only a missing one.
 */
const getTimeZone = () => getDeviceCalendar()?.timeZone || "Europe/Paris"

const createContentClient = ({ completeQuery, takesOtherTokens }: Rules) => {
  let baseURL = ""
  let bearer = ""

  // A relative address such as "/favorites" resolves against the base and is therefore our own; an
  // absolute one must share its origin. While no base is set, parsing throws and the answer is
  // false, so no token is sent.
  const isOwnAddress = (url: string) => {
    try {
      return new URL(url, baseURL).origin === new URL(baseURL).origin
    } catch {
      return false
    }
  }

  // The caller's token goes before the session's where the client takes one; an empty token falls
  // back to the session's.
  const getToken = ({ token, sendToken }: ContentRequestOptions) =>
    sendToken === false ? undefined : (takesOtherTokens && token) || bearer

  /** Token and signature prove the user and the device: no other server may see them. */
  const getHeaders = (url: string, options: ContentRequestOptions, body?: unknown) => {
    // The signature is taken out first, so that the remaining headers can go to any server.
    const { "X-Device-Auth": signature, ...headers } = getDeviceHeaders(body)
    const token = getToken(options)
    if (!isOwnAddress(url)) return headers
    return { ...headers, "X-Device-Auth": signature, ...(token && { "qel-jwt": token }) }
  }

  const sendBody = <Data>(method: string, url: string, options: ContentRequestOptions) => {
    // One object serves both as the body and as the input for the device headers, so the two can't
    // differ; a request without data sends an empty object.
    const data = options.data ?? {}
    return send<Data>(() => ({
      method,
      baseURL,
      url,
      data,
      headers: getHeaders(url, options, data),
    }))
  }

  return {
    setURL: (url?: string) => {
      baseURL = url ?? ""
    },
    setBearer: (token?: string | null) => {
      bearer = token ?? ""
    },
    httpGet: async <Data>(url: string, options: ContentRequestOptions = {}) => {
      const answer = await send<Data>(() => ({
        method: "GET",
        baseURL,
        url,
        params: completeQuery(url, options.params),
        headers: getHeaders(url, options),
        signal: options.signal,
      }))
      return { ...answer, data: dropEmptyFields(answer.data) }
    },
    httpPost: <Data>(url: string, options: ContentRequestOptions = {}) =>
      sendBody<Data>("POST", url, options),
    httpPut: <Data>(url: string, options: ContentRequestOptions = {}) =>
      sendBody<Data>("PUT", url, options),
    httpDelete: <Data>(url: string, options: ContentRequestOptions = {}) =>
      send<Data>(() => ({
        method: "DELETE",
        baseURL,
        url,
        params: options.params ?? {},
        headers: getHeaders(url, options),
      })),
  }
}

/** Editorial content, favourites and what was viewed. What the caller asks for wins. */
export const contentService = createContentClient({
  completeQuery: (url, params) => ({
    ...getPayloadLocaleParams(url),
    tz: getTimeZone(),
    ...params,
  }),
  takesOtherTokens: true,
})

/** Onboarding scenarios, flows and recipe trackers. */
export const contentServer = createContentClient({
  // The reverse order of the content service: locale and time zone come last here, so a caller
  // can't override them.
  completeQuery: (_url, params) => ({ ...params, locale: defaultLocale(), tz: getTimeZone() }),
  takesOtherTokens: false,
})

/**
 * The setters work when detached from their client because they use the closure and not "this".
 */
export const setPayloadAuthorizationBearer = contentService.setBearer
export const setStrapiAuthorizationBearer = contentServer.setBearer

export const onboardingScenarios = {
  get: <Scenario>(id: string | number) =>
    contentServer.httpGet<Scenario>(path`/onboarding-scenarios/${id}`),
}
