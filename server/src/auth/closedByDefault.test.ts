/*
 * Runs a small Fastify app with the closing hooks beside a full test server that supplies the
 * services and two signed-in accounts. One handler checks nobody itself, so every refusal it gives
 * must come from the hooks. Requests without a token come first, then bodies sent with Emma's
 * token.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import Fastify from "fastify"
import { createApp } from "../app.ts"
import { answerFailure } from "../refusal.ts"
import { signIn } from "../testClient.ts"
import { closeByDefault } from "./closedByDefault.ts"

test("a route that checks nobody is closed all the same, and to what is another family's", async () => {
  const services = await createApp()
  const emma = await signIn(services.address, "Emma")
  const camille = await signIn(services.address, "Camille")
  const app = Fastify()
  app.setErrorHandler(answerFailure)
  // Must precede the routes: Fastify's onRoute hook only sees routes that are registered after it.
  closeByDefault(app, services.services)
  app.post("/new", () => "secret")
  app.post("/signup/email", () => "open")
  const send = async (url: string, body: object = {}, token?: string) => {
    const headers = token ? { authorization: `jwt ${token}` } : {}
    return (await app.inject({ method: "POST", url, headers, payload: body })).statusCode
  }

  assert.equal(await send("/new"), 401)
  assert.equal(await send("/new", {}, "forged"), 401)
  assert.equal(await send("/signup/email"), 200)
  const { jwt } = emma.tokens
  const childId = camille.appUser.kids[0].id
  // Another family's id is refused under three names, while a zero childId and foreign ids under
  // appUserId and familyId pass.
  const cases: [body: object, status: number][] = [
    [{ childId }, 403],
    [{ targetedChildId: childId }, 403],
    [{ targetedAppUserId: camille.appUser.id }, 403],
    [{ todoListId: childId }, 403],
    [{ childId: 0, targetedAppUserId: emma.appUser.id }, 200],
    [{ pregnancyId: emma.appUser.pregnancy.id }, 200],
    [{ appUserId: camille.appUser.id, familyId: camille.appUser.familyId }, 200],
  ]
  for (const [body, status] of cases)
    assert.equal(await send("/new", body, jwt), status, JSON.stringify(body))
  await app.close()
  await services.close()
})
