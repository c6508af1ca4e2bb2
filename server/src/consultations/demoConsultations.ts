import { randomUUID } from "node:crypto"
import type { Services } from "../app.ts"
import type { Account, Child } from "../people.ts"
import { type Consultation, openConsultations } from "./consultations.ts"

const DAY_MS = 24 * 3_600_000

/** Adds a video consultation in some days, and a free one to book. */
export const addDemoConsultation = (services: Services, parent: Account, child: Child) => {
  const { database, people } = services
  const slot = openConsultations(services)
    .listFree()
    .find(({ startDate }) => Date.parse(startDate) > Date.now() + 3 * DAY_MS)
  if (!slot) return
  const consultations = database.collection<Consultation>("consultations")
  const id = consultations.nextId()
  consultations.set(id, {
    id,
    appUserId: parent.id,
    childId: child.id,
    start: slot.startDate,
    end: slot.endDate,
    reason: "Léa se réveille toutes les deux heures depuis une semaine. Que pouvons-nous faire ?",
    phoneOnly: false,
    files: [],
    visioCode: randomUUID(),
    patientEmailContent: "",
  })
  people.change(parent, { consultationsNumber: 1 })
}
