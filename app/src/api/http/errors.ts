/** An error of the session checks. Its flag tells code that reports caught errors to skip it. */
const createErrorKind = (name: string, defaultMessage: string) =>
  class extends Error {
    override name = name
    constructor(
      message = defaultMessage,
      readonly ignoreErrorMonitoring = true,
    ) {
      super(message)
    }
  }

export class ApiError extends createErrorKind("ApiError", "Api call error") {}
export class NoTokenError extends createErrorKind("NoTokenError", "Token can't be found") {}
export class RefreshTokenExpiredError extends createErrorKind(
  "RefreshTokenExpiredError",
  "Refresh token is expired",
) {}
export class RefreshTokenFailedError extends createErrorKind(
  "RefreshTokenFailedError",
  "Refresh token failed",
) {}

/** A member of a value of unknown shape: failures come from several libraries and servers. */
export const readField = (value: unknown, name: string): unknown =>
  typeof value === "object" && value !== null ? Reflect.get(value, name) : undefined

/** The HTTP status of a failure; 0 when no server answered. */
export const getErrorStatus = (error: unknown): number => {
  const status = readField(readField(error, "response"), "status") ?? readField(error, "status")
  return typeof status === "number" ? status : 0
}

export const isCancellation = (error: unknown) =>
  readField(error, "code") === "ERR_CANCELED" || readField(error, "name") === "AbortError"

/** No answer came: the network or the server is down, or too slow. */
export const isTransportFailure = (error: unknown) =>
  !isCancellation(error) &&
  getErrorStatus(error) === 0 &&
  (readField(error, "name") === "AxiosError" ||
    ["ECONNABORTED", "ERR_NETWORK"].includes(String(readField(error, "code"))) ||
    readField(error, "name") === "NetworkError" ||
    readField(error, "message") === "Network request failed")
