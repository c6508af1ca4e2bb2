import type { FastifyRequest } from "fastify"
import { describeAccount } from "../account/record.ts"
import type { Services } from "../app.ts"
import type { Account } from "../people.ts"

/** The answer with which the app opens a session; without `tokens` a step is still to come. */
export const openSession = (services: Services, request: FastifyRequest, account: Account) => ({
  tokens: services.sessions.open(account),
  appUser: describeAccount(services, request, account),
})
