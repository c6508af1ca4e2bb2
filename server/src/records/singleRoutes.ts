/*
 * Keeps at most one record per user, stored under the user's own id, and serves it at one path for
 * three HTTP methods. The id comes from the signed-in caller and never from the request. Reads and
 * writes share one collection and one way of answering, so a write answers what a GET right after
 * it would.
 */
import type { FastifyInstance } from "fastify"
import type { z } from "zod"
import type { Services } from "../app.ts"
import { Collection } from "../database/collection.ts"

/** A kind of record that each user has one of, such as settings. */
export interface SingleKind<T extends object> {
  base: string
  schema: z.ZodType<T, z.ZodTypeDef, unknown>
}

type Single<T> = T & { appUserId: number }

export const openSingles = <T extends object>(
  { database }: Pick<Services, "database">,
  { base }: SingleKind<T>,
) => new Collection<Single<T>>(database, base, "user")

/**
 * Adds routes: GET answers the caller's record or {}, POST replaces it, PUT changes the given
 * fields.
 */
export const addSingleRoutes = <T extends object>(
  app: FastifyInstance,
  services: Services,
  kind: SingleKind<T>,
  {
    afterChange,
    present = record => record,
  }: {
    afterChange?: (appUserId: number) => void
    present?: (record: Single<T>) => object
  } = {},
) => {
  const singles = openSingles(services, kind)
  const describe = (id: number) => {
    const record = singles.get(id)
    return record ? present(record) : {}
  }

  app.get(`/${kind.base}`, async request => describe((await services.caller(request)).id))

  for (const method of ["POST", "PUT"] as const)
    app.route({
      method,
      url: `/${kind.base}`,
      handler: async request => {
        const { id: appUserId } = await services.caller(request)
        const former = method === "PUT" ? singles.get(appUserId) : undefined
        // PUT starts from the stored record, POST from nothing, so a field left out of a POST is
        // gone. appUserId comes last so that a body can't put another user's id into the record.
        singles.set(appUserId, { ...former, ...kind.schema.parse(request.body), appUserId })
        // Runs before the answer is read, so changes it makes to the record show in the answer.
        afterChange?.(appUserId)
        return describe(appUserId)
      },
    })
}
