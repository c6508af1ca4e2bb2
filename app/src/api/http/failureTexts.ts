import { getErrorStatus, isTransportFailure, readField } from "./errors"

/** The title and the text for a lost network, wherever it is told. */
export const NO_NETWORK = { title: "API_ERROR.NO_NETWORK.TITLE", text: "API_ERROR.NO_NETWORK.MSG" }

/** What the user is told of a failure, as a key: `otherwise` unless the network is gone. */
export const getFailureKey = (
  error: unknown,
  otherwise = "GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR",
) => (isTransportFailure(error) ? NO_NETWORK.text : otherwise)

/** What was told of a record that somebody else has deleted. */
export const GONE = "GLOBAL.DELETED_MEANWHILE"

/** Whether a change came too late: there is no such record any more. */
export const isGone = (error: unknown, changed: unknown) =>
  getErrorStatus(error) === 404 && readField(changed, "id") !== undefined
