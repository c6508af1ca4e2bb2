/*
 * Gathers the data of one screen from the record lists, belly pictures and to-do lists, so that
 * the client needs a single request. The caller's account gives the children, the visible families
 * and one pregnancy, and their ids select the records. Frequent entries are cut to the last seven
 * days, while measurements come in full.
 */
import type { FastifyInstance } from "fastify"
import type { Services } from "../app.ts"
import { listBellyPictures } from "./bellyPictures.ts"
import { WEIGHINGS } from "./kinds.ts"
import { openTodoLists } from "./todo.ts"

const WEEK_MS = 7 * 24 * 3600 * 1000

/** Answers everything that the tools tab shows in one request. */
export const addHomeToolsRoute = (app: FastifyInstance, services: Services) => {
  const { records, people, caller } = services
  const todo = openTodoLists(services)

  app.get("/tools/home", async request => {
    const account = await caller(request)
    const since = Date.now() - WEEK_MS
    const window = { start: since, end: Number.POSITIVE_INFINITY }
    /** The records of the last days, or at least the newest one. */
    const recent = (base: string, owner: number) =>
      records.list({ base }).window(owner, { ...window, order: "DESC" })
    const all = (base: string, owner: number) => records.list({ base }).all(owner)
    // Read once for all visible families and shared out to the children below by targetedChildId.
    // The window has no end, so future visits are included; in ascending order no older record
    // comes along.
    const appointments = [...people.visibleFamilyIds(account.familyId)].flatMap(family =>
      records.list({ base: "appointments" }).window(family, { ...window, order: "ASC" }),
    )
    const pregnancies = people
      .pregnanciesOf(account.familyId)
      .sort((one, other) => other.expectedEnd.localeCompare(one.expectedEnd))
    // Without an active pregnancy, the one with the latest expected end is used. If there is none
    // at all, the lists that depend on it stay empty.
    const pregnancy = pregnancies.find(({ active }) => active) ?? pregnancies[0]
    const todoLists = todo.of(account)

    return {
      children: Object.fromEntries(
        people.childrenOf(account.familyId).map(({ id }) => [
          id,
          {
            childFeeding: recent("child-feeding", id),
            childSleep: recent("child-sleep", id),
            diaperTracker: recent("diapers-tracker", id),
            childHeight: all("child-heights", id),
            childWeight: all("child-weights", id),
            childCranialPerimeter: all("child-cranial-perimeters", id),
            childFoodDiversification: all("child-food-diversification", id).reverse(),
            childAppointments: appointments.filter(visit => visit.targetedChildId === id),
          },
        ]),
      ),
      family: {
        bellyImages: listBellyPictures(services, request, account),
        appUserWeight: pregnancy ? records.list(WEIGHINGS).all(pregnancy.id) : [],
        contractionsSession: pregnancy ? all("contractions-tracker", pregnancy.id) : [],
        todoList: { count: todoLists.length, data: todoLists },
      },
    }
  })
}
