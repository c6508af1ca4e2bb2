import {
  setPayloadAuthorizationBearer,
  setStrapiAuthorizationBearer,
} from "../content/contentClients"
import { setAuthorizationBearer } from "../http/mainClient"

/** Gives all clients the access token of the session; without one they ask as a stranger. */
export const setBearers = (token?: string | null) => {
  setAuthorizationBearer(token)
  setStrapiAuthorizationBearer(token)
  setPayloadAuthorizationBearer(token)
}
