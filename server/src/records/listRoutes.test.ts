/*
 * Runs the generic list routes on two kinds made up for the test, neither with a date field, on a
 * Fastify app of its own that borrows the services of a full app. The first kind belongs to a
 * family and the second to a record of the first, so the right to a task has to be worked out
 * through its list. Camille and Thomas see each other's records, while Emma sees none of them.
 */
import assert from "node:assert/strict"
import { test } from "node:test"
import Fastify from "fastify"
import { z } from "zod"
import { createApp } from "../app.ts"
import { answerFailure } from "../refusal.ts"
import { signIn } from "../testClient.ts"
import type { Kind } from "./kinds.ts"
import { addListRoutes } from "./listRoutes.ts"
import { createRecordList } from "./recordList.ts"

test("a list needs no dates, and what it holds belongs to the family as it does", async t => {
  const { services, address, close } = await createApp()
  t.after(close)
  const known = services.database.collection<{ id: number }>("todo-list")
  // Starts from an empty collection, as the exact lists compared below would fail with records
  // that the app already holds.
  for (const { id } of known.all()) known.delete(id)
  const app = Fastify()
  app.setErrorHandler(answerFailure)
  const schema = z.object({ title: z.string() })
  const add = (kind: Kind) => {
    const list = createRecordList(services.database, kind)
    // Hands the routes this very list, whatever kind they ask `records` for, and leaves the other
    // services as they are.
    addListRoutes(app, { ...services, records: { ...services.records, list: () => list } }, kind)
  }
  add({ base: "todo-list", owner: "family", schema })
  add({ base: "todo-task", owner: "todoList", schema })
  const [camille, thomas, emma] = await Promise.all(
    ["Camille", "Thomas", "Emma"].map(name => signIn(address, name)),
  )
  const send = async (
    who: typeof camille,
    method: "GET" | "POST" | "DELETE",
    url: string,
    body?: object,
  ) => {
    const headers = { authorization: `jwt ${who?.tokens.jwt}` }
    const answer = await app.inject({ method, url, headers, payload: body })
    return { status: answer.statusCode, data: answer.json() }
  }

  const { data: first } = await send(camille, "POST", "/todo-list", { title: "Suitcase" })
  const { data: second } = await send(thomas, "POST", "/todo-list", { title: "Bedroom" })
  assert.deepEqual((await send(thomas, "GET", "/todo-list")).data, [first, second])
  assert.deepEqual((await send(emma, "GET", "/todo-list")).data, [])
  const task = { title: "Pyjamas", todoListId: first.id }
  assert.equal((await send(emma, "POST", "/todo-task", task)).status, 403)
  const { data: pyjamas } = await send(thomas, "POST", "/todo-task", task)
  assert.deepEqual((await send(camille, "GET", `/todo-task/all/${first.id}`)).data, [pyjamas])
  assert.equal((await send(emma, "DELETE", `/todo-task/${pyjamas.id}`)).status, 403)
  await send(camille, "DELETE", `/todo-list/${first.id}`)
  // With the list gone, nothing ties the task's owner to a family any more, so the answer is 403
  // rather than an empty list.
  assert.equal((await send(thomas, "GET", `/todo-task/all/${first.id}`)).status, 403)
})
