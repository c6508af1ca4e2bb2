import type { FastifyInstance } from "fastify"
import type { Services } from "../app.ts"
import { refuseForeign } from "./references.ts"

/** Routes that need no token: those that lead into an account. */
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
  "/signup/confirm/:token",
  "/signup/phone",
  "/signup/vendor",
  "/signup/endpoint/:provider",
  "/signup/finalize/:provider",
]

/**
 * Requires a token for all other routes, and refuses ids in a body that belong to another family.
 */
export const closeByDefault = (
  app: FastifyInstance,
  { caller, people, sessions }: Pick<Services, "caller" | "people" | "sessions">,
) => {
  const open = new Set(OPEN_ROUTES.map(path => app.prefix + path))
  // Checks the token before the body is read.
  app.addHook("onRequest", async request => {
    if (!open.has(request.routeOptions.url ?? "")) sessions.readToken(request)
  })
  app.addHook("onRoute", route => {
    if (open.has(route.url)) return
    const { handler } = route
    route.handler = async function (request, reply) {
      const account = await caller(request)
      if (request.body) refuseForeign(people, account, request.body)
      return handler.call(this, request, reply)
    }
  })
}
