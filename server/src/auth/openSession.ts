import type { FastifyRequest } from "fastify"
import { describeAccount } from "../account/record.ts"
import type { Services } from "../app.ts"
import type { Account } from "../people.ts"

/** Makes the answer to a sign-in. Without `tokens` another step is needed. */
export const openSession = (services: Services, request: FastifyRequest, account: Account) => ({
  tokens: services.sessions.open(account),
  appUser: describeAccount(services, request, account),
})
