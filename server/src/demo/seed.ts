/*
 * Creates the demo accounts and everything that belongs to them. addDemoFamilies prepares the
 * password hash and the photos, then runs addFamilies in a database transaction. That function
 * creates each account first and passes it to helpers for children, pregnancy, cycles, tasks,
 * reading and talks, which need its id or family. Dates are counted from the moment of seeding,
 * and several numbers have to agree with texts in the conversations.
 */
import { readFile } from "node:fs/promises"
import { join } from "node:path"
import type { Services } from "../app.ts"
import { hashPassword } from "../auth/passwords.ts"
import { addDemoConsultation } from "../consultations/demoConsultations.ts"
import { addFavourite } from "../content/favourites.ts"
import { openLibrary, pictureFolder } from "../content/library.ts"
import { markSeen } from "../content/views.ts"
import { openSwitches } from "../control/switches.ts"
import { joinFamily } from "../family/invitations.ts"
import type { Account } from "../people.ts"
import { WEIGHINGS } from "../records/kinds.ts"
import { openTodoLists } from "../records/todo.ts"
import { DEMO_ACCOUNTS, DEMO_PASSWORD } from "./accounts.ts"
import { addBabyDays, addToddlerDays } from "./babyDays.ts"
import { addFeverTalk, addPostpartumTalk, addPregnancyTalk } from "./conversations.ts"
import { addCycleDays } from "./cycleDays.ts"
import { createChance, dayAgo, later, timeAgo } from "./days.ts"
import { addGroupTalks } from "./groupTalks.ts"

/**
 * The order of the properties matters: details can replace the reminder, but not the end or the
 * family, which come after it. The end is 30 minutes after the start, so 10:00 gives 10:30.
 */
const addAppointment = (
  { records }: Services,
  { familyId }: Account,
  details: { title: string; start: Date } & Record<string, unknown>,
) =>
  records.list({ base: "appointments" }).add({
    reminder: true,
    ...details,
    start: details.start.toISOString(),
    end: later(details.start, 30).toISOString(),
    familyId,
  })

const addFrenchFamily = (
  services: Services,
  camille: Account,
  thomas: Account,
  photos: Buffer[],
) => {
  const { people, records, media } = services
  // Children get the family of the first parent, and the second parent joins that family further
  // down.
  const addChild = (firstName: string, sex: "f" | "m", days: number) => {
    const id = people.children.nextId()
    const { familyId } = camille
    return people.children.set(id, { id, familyId, firstName, sex, birthDay: dayAgo(days) })
  }
  const noe = addChild("Noé", "m", 1_130)
  const lea = addChild("Léa", "f", 158)
  // Photos are matched by position, so this order has to be the same as that of the file names in
  // addDemoFamilies.
  for (const [index, child] of [noe, lea].entries())
    people.children.set(child.id, {
      ...child,
      mediaId: media.keep(camille, "image/webp", photos[index]!),
    })
  // The ages repeat those given to addChild. If they differed, the entries would no longer start
  // at the birth.
  addToddlerDays(records, noe, 1_130)
  addBabyDays(records, lea, 158)
  joinFamily(people, thomas, camille)
  addDemoConsultation(services, camille, lea)

  const notes = records.list({ base: "child-calendar-notes" })
  notes.add({ childId: lea.id, date: dayAgo(12), content: "Premier éclat de rire !" })
  notes.add({ childId: noe.id, date: dayAgo(3), content: "A mis ses chaussures tout seul." })
  // A negative number of days is in the future: -4 is in four days, while 33 is a visit already
  // made. Each visit names either a child or an adult as its target.
  const visits = [
    { title: "Vaccins des 5 mois", start: timeAgo(-4, 10), targetedChildId: lea.id },
    { title: "Visite chez le pédiatre", start: timeAgo(33, 9.5), targetedChildId: lea.id },
    { title: "Dentiste", start: timeAgo(-16, 16.5), targetedChildId: noe.id },
    { title: "Rééducation", start: timeAgo(-1, 14), targetedAppUserId: camille.id },
  ]
  for (const visit of visits) addAppointment(services, camille, visit)

  addPostpartumTalk(services, camille)
  addFeverTalk(services, lea, [camille, thomas])
}

const PREGNANCY_DAYS = 280

/**
 * The due date follows from the days that are left: 171 - 280 = -109, which dayAgo turns into a
 * day 109 days ahead.
 */
const addPregnancy = (services: Services, emma: Account, daysPregnant: number) => {
  const { people, records } = services
  const id = people.pregnancies.nextId()
  people.pregnancies.set(id, {
    id,
    appUserId: emma.id,
    expectedEnd: dayAgo(daysPregnant - PREGNANCY_DAYS),
    multiple: false,
    active: true,
    born: false,
    interrupted: false,
    keepInCycleData: false,
  })
  const chance = createChance(id)
  // Weighings start on day 40 and come every 10 days. At 171 days, ago runs from 131 down to 1,
  // which makes 14 entries.
  for (let ago = daysPregnant - 40; ago >= 0; ago -= 10) {
    // The exponent makes the gain slow at first and faster later, up to 13 kg at 280 days. On day
    // 170 it is about 5.9 kg, so the weight is near 67.4 before the jitter.
    const gained = ((daysPregnant - ago) / PREGNANCY_DAYS) ** 1.6 * 13
    const weight = Math.round((61.5 + gained + chance.between(-0.2, 0.2)) * 10) / 10
    records.list(WEIGHINGS).add({ pregnancyId: id, date: dayAgo(ago), weight })
  }
  const symptoms = records.list({ base: "pregnancy-symptoms" })
  const note = (ago: number, symptom: string) =>
    symptoms.add({ appUserId: emma.id, date: dayAgo(ago), symptom })
  for (let ago = 60; ago >= 0; ago--) {
    // Body and mood are drawn separately, so a day can have both, one or neither. A repeated
    // option is twice as likely.
    if (chance.is(0.7)) note(ago, chance.of(["BACK_PAIN", "BACK_PAIN", "HEARTBURN", "FATIGUE"]))
    if (chance.is(0.7)) note(ago, chance.of(["HAPPY", "HAPPY", "CALM", "LACK_OF_ENERGY"]))
  }
  // Practice contractions: few, short and far apart.
  const practice = [0, 11, 27, 36].map(minutes => ({
    date: later(timeAgo(2, 20), minutes).toISOString(),
    durationSeconds: chance.whole(20, 45),
    painLevel: chance.whole(1, 3),
  }))
  // The four contractions form one record, dated by the first of them. Their evening and number
  // are quoted in addPregnancyTalk.
  records
    .list({ base: "contractions-tracker" })
    .add({ pregnancyId: id, date: practice[0]!.date, contractions: practice })
  records.list({ base: "user-calendar-notes" }).add({
    appUserId: emma.id,
    date: dayAgo(5),
    content: "Lots of kicks while I was reading aloud.",
  })
  const visits = [
    { title: "Ultrasound scan", start: timeAgo(-9, 11) },
    { title: "Midwife", start: timeAgo(-2, 15) },
    { title: "Blood test", start: timeAgo(20, 9) },
  ]
  for (const visit of visits)
    addAppointment(services, emma, { ...visit, targetedAppUserId: emma.id })
}

/** Adds to-do lists, each with its first task done. */
const addTodoLists = (
  services: Services,
  { familyId }: Account,
  lists: Record<string, string[]>,
) => {
  const todo = openTodoLists(services)
  for (const [title, tasks] of Object.entries(lists)) {
    const { todoTasks } = todo.add(familyId, { title, todoTasks: tasks.map(title => ({ title })) })
    // The tasks are taken from the result of add because they have ids there. A list must have at
    // least one task, or there is no first one to mark as done.
    const first = todoTasks[0]!
    todo.tasks.set(first.id, { ...first, done: timeAgo(1, 18).toISOString() })
  }
}

/**
 * The first name is the kind under which a favourite is stored; the second is used for the library
 * collection and for the views.
 */
const READING = [
  ["posts", "post"],
  ["guides", "guide"],
  ["partnerVideos", "partner-video"],
  ["dailyTips", "daily-tip"],
] as const

/** Marks some content as favourite or read. */
const addReading = ({ database }: Services, { id }: Account) => {
  // The English library serves French readers too, as only the ids of the items are stored.
  const library = openLibrary("en")
  for (const [kind, name] of READING)
    for (const [index, item] of (library.collection(name) ?? []).slice(0, 3).entries()) {
      // The three items are dated 1, 5 and 9 days ago, at nine in the evening.
      const time = timeAgo(index * 4 + 1, 21).toISOString()
      addFavourite(database, id, kind, item.id, time)
      // The latest favourite of each kind isn't marked as seen, so the demo has both read and
      // unread ones.
      if (index > 0) markSeen(database, id, name, item.id, time)
    }
}

/** Adds the people of the demo, with dates relative to today. */
export const addDemoFamilies = async (services: Services) => {
  const passwordHash = await hashPassword(DEMO_PASSWORD)
  // Promise.all keeps the order of the names, whichever file is read first, and addFrenchFamily
  // relies on it.
  const photos = await Promise.all(
    ["child-noe.webp", "child-lea.webp"].map(name => readFile(join(pictureFolder, name))),
  )
  // Hashing and reading files are finished by now, so the transaction doesn't have to wait for
  // them.
  await services.database.transaction(() => addFamilies(services, passwordHash, photos))
}

const addFamilies = async (services: Services, passwordHash: string, photos: Buffer[]) => {
  const { people } = services
  // The app's own settings offer these to French families alone.
  openSwitches(services.database).change({ chatEnable: true, therapyEnable: true })
  // Details come last and can replace any of the common values. The phone counts as proven only if
  // details contain one; otherwise provenPhone is undefined.
  const add = (firstName: string, locale: string, details: Partial<Account> = {}) => {
    const email = DEMO_ACCOUNTS.find(account => account.firstName === firstName)?.email ?? ""
    const storeCountryIso2 = locale === "fr" ? "FR" : "GB"
    const scenarios = ["onboarding-v2"]
    const common = { email, firstName, locale, passwordHash, scenarios, storeCountryIso2 }
    const proven = { provenEmail: email, provenPhone: details.phone }
    return people.createAccount({ ...common, ...proven, ...details })
  }

  // Created 1,200 days ago, so that the account is older than the first child, who was born 1,130
  // days ago.
  const camille = add("Camille", "fr", {
    createdAt: timeAgo(1_200, 12).toISOString(),
    profile: { sex: "feminine" },
  })
  const thomas = add("Thomas", "fr", { profile: { sex: "masculine" } })
  addFrenchFamily(services, camille, thomas, photos)
  const emma = add("Emma", "en", { profile: { sex: "feminine" } })
  addPregnancy(services, emma, 171)
  addPregnancyTalk(services, emma)
  // The subject is the same text as this person's email in DEMO_IDENTITIES, where her account is
  // described as linked.
  const identities: Account["identities"] = [{ provider: "google", subject: "olivia@demo.example" }]
  const olivia = add("Olivia", "en", { identities, profile: { sex: "feminine" } })
  addCycleDays(services, olivia)
  addTodoLists(services, camille, {
    "La chambre": ["Monter le lit", "Poser les rideaux", "Trier les habits trop petits"],
    "Reprise du travail": ["Visiter la crèche", "Prévenir l'employeur", "Acheter un tire-lait"],
  })
  addTodoLists(services, emma, {
    "Hospital bag": [
      "Find the bag",
      "Pyjamas for the baby",
      "Phone charger",
      "Birth plan",
      "Snacks for the night",
    ],
  })
  for (const reader of [camille, emma, olivia]) addReading(services, reader)
  // Gets no records at all, which shows the app as a new user sees it.
  add("Nina", "en")
  const julie = add("Julie", "fr", { phone: "+33612345678", twoFAActivated: true })
  const grace = add("Grace", "en", { phone: "+447700900123", twoFAActivated: true })
  // The groups come last because both authors need their accounts first. The property names have
  // to be those used in the lines of the talks.
  addGroupTalks(services, { julie, grace })
}
