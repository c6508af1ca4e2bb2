import type { FastifyInstance, FastifyRequest } from "fastify"
import type { Services } from "../app.ts"
import { refuseForeign } from "./references.ts"

/** Answered without a token: the ways into an account. */
const OPEN_ROUTES = [
  "/auth/login",
  "/auth/refresh",
  "/auth/send_sms2fa",
  "/auth/send_touchId2fa",
  "/auth/email-2fa-backup-code",
  "/auth/2fa",
  "/auth/reset_email",
  "/auth/reset_password",
  "/auth/signinEndpoint/:provider",
  "/auth/signinValidation/:provider",
  "/auth/vendorSignin",
  "/signup",
  "/signup/email",
  "/signup/phone",
  "/signup/vendor",
  "/signup/endpoint/:provider",
  "/signup/finalize/:provider",
]

/** Every other route needs a token, and what its body names must be the caller's or the family's. */
export const closeByDefault = (
  app: FastifyInstance,
  { caller, people }: Pick<Services, "caller" | "people">,
) => {
  const open = new Set(OPEN_ROUTES.map(path => app.prefix + path))
  const isOpen = ({ routeOptions }: FastifyRequest) => open.has(routeOptions.url ?? "")
  app.addHook("onRequest", async request => {
    if (!isOpen(request)) await caller(request)
  })
  app.addHook("preHandler", async request => {
    if (request.body && !isOpen(request)) refuseForeign(people, await caller(request), request.body)
  })
}
