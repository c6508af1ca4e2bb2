import { join } from "node:path"
import Fastify, { type FastifyInstance, type FastifyRequest } from "fastify"
import { accountRoutes } from "./account/accountRoutes.ts"
import { familyMemberRoutes } from "./account/familyMembers.ts"
import { staffRoutes } from "./account/staffRoutes.ts"
import { type Attempts, createAttempts } from "./auth/attempts.ts"
import { closeByDefault } from "./auth/closedByDefault.ts"
import { type Codes, createCodes } from "./auth/codes.ts"
import { createDeviceKeys, type DeviceKeys } from "./auth/deviceKeys.ts"
import { passwordRoutes } from "./auth/passwordRoutes.ts"
import { providerRoutes } from "./auth/providerRoutes.ts"
import { secondFactorRoutes } from "./auth/secondFactorRoutes.ts"
import { type Caller, createSessions, type Sessions, type TokenSettings } from "./auth/sessions.ts"
import { signInRoutes } from "./auth/signInRoutes.ts"
import { signUpRoutes } from "./auth/signUpRoutes.ts"
import { createAppPage } from "./browser/appPage.ts"
import { isBuildFile, serveBrowserBuild } from "./browser/browserRoutes.ts"
import { forwardToBundler } from "./browser/devServer.ts"
import { midwifeRoutes } from "./chat/midwifeRoutes.ts"
import { roomRoutes } from "./chat/roomRoutes.ts"
import { createRooms, type Rooms } from "./chat/rooms.ts"
import { consultationRoutes } from "./consultations/consultationRoutes.ts"
import { practiceRoutes } from "./consultations/practiceRoutes.ts"
import { registerContent } from "./content/content.ts"
import { registerContentFiles } from "./content/files.ts"
import { registerScenarios } from "./content/scenarios.ts"
import { controlRoutes } from "./control/controlRoutes.ts"
import { allowLocalPages, answerOwnHost } from "./control/crossOrigin.ts"
import { createFaults, type Faults } from "./control/faults.ts"
import { createOutbox, type Outbox } from "./control/outbox.ts"
import { createPushes, type Pushes } from "./control/pushes.ts"
import { openSwitches } from "./control/switches.ts"
import { startTaskReminders } from "./control/taskReminders.ts"
import { answerOnce } from "./database/answerOnce.ts"
import { Database } from "./database/database.ts"
import { openDatabase, UPLOADS } from "./database/openDatabase.ts"
import { answerInTurns } from "./database/requestTurns.ts"
import { addDemoFamilies } from "./demo/seed.ts"
import { isAsSigned } from "./deviceSignature.ts"
import { familyRoutes } from "./family/routes.ts"
import { formRoutes } from "./forms/formRoutes.ts"
import { createLive, type Live } from "./live/live.ts"
import { createPeople, type People } from "./people.ts"
import { recapRoutes } from "./recap/recapRoutes.ts"
import { recordRoutes } from "./records/recordRoutes.ts"
import { createRecords, type Records } from "./records/records.ts"
import { answerFailure, Refusal } from "./refusal.ts"
import { registerSearch } from "./search/search.ts"
import { programmeDemoRoutes } from "./therapies/demoRoutes.ts"
import { programmeFiles } from "./therapies/programmeFiles.ts"
import { therapyRoutes } from "./therapies/therapyRoutes.ts"
import { threadRoutes } from "./threads/threadRoutes.ts"
import { createThreads, type Threads } from "./threads/threads.ts"
import { createFiles } from "./uploads/files.ts"
import { createMedia, type Media } from "./uploads/media.ts"
import { fileRoutes } from "./uploads/routes.ts"

export interface AppOptions {
  /** The folder of the database. Without it records are kept in memory, as in tests. */
  dataFolder?: string
  /** Starts with new data, and moves the old ones in the folder aside. */
  reset?: boolean
  /** The folder of the browser build. Without it only the services answer. */
  staticFolder?: string
  /** The address of a running bundler, used instead of a build. */
  bundler?: string
  /** 0, the default, takes any free port. */
  port?: number
  /** A name or address by which others reach the services, besides this machine's own names. */
  host?: string
  tokens?: Partial<TokenSettings>
}

/** Passed to every part of the services. */
export interface Services {
  /**
   * `database.collection<Type>("name")` holds the records of one kind. The changes of a handler are
   * saved before its answer is sent, or dropped if it throws. Use `afterCommit` for what must
   * follow a change, and `outsideTurn` for slow work.
   */
  database: Database
  people: People
  records: Records
  media: Media
  rooms: Rooms
  threads: Threads
  sessions: Sessions
  /**
   * Returns the signed-in account, from `authorization: jwt ...` or `qel-jwt`. Refuses others with
   * 401.
   */
  caller: (request: FastifyRequest) => Promise<Caller>
  attempts: Attempts
  codes: Codes
  deviceKeys: DeviceKeys
  outbox: Outbox
  pushes: Pushes
  /** Sends live events to open apps. */
  live: Live
  faults: Faults
}

/** A part of the services. `app` adds the part's path prefix. */
export type Routes = (app: FastifyInstance, services: Services) => void | Promise<void>

const MAIN_SERVICE = "/main/apifo"
const PARTS: [prefix: string, routes: Routes][] = [
  [MAIN_SERVICE, signInRoutes],
  [MAIN_SERVICE, secondFactorRoutes],
  [MAIN_SERVICE, signUpRoutes],
  [MAIN_SERVICE, passwordRoutes],
  [MAIN_SERVICE, providerRoutes],
  [MAIN_SERVICE, accountRoutes],
  [MAIN_SERVICE, familyMemberRoutes],
  [MAIN_SERVICE, staffRoutes],
  [MAIN_SERVICE, familyRoutes],
  [MAIN_SERVICE, recordRoutes],
  [MAIN_SERVICE, recapRoutes],
  [MAIN_SERVICE, formRoutes],
  [MAIN_SERVICE, consultationRoutes],
  [MAIN_SERVICE, roomRoutes],
  [MAIN_SERVICE, therapyRoutes],
  [MAIN_SERVICE, threadRoutes],
  ["/files", fileRoutes],
  ["/files/content", registerContentFiles],
  ["/files/content/programmes", programmeFiles],
  ["/content", registerContent],
  ["/scenarios", registerScenarios],
  ["/search", registerSearch],
  ["/demo", controlRoutes],
  ["/demo/practice", practiceRoutes],
  ["/demo/chat", midwifeRoutes],
  ["/demo/programmes", programmeDemoRoutes],
]
/** These read or make files, so they don't wait for a turn at the database. */
const WITHOUT_DATABASE = ["/files/content", "/search"]
/** "/chat" itself is a link into the app; only the paths below it belong to the live connection. */
const SERVICE_PATH = /^\/((main|files|content|scenarios|search|demo)(\/|$)|chat\/)/

const createServices = (database: Database, { dataFolder, tokens }: AppOptions): Services => {
  const people = createPeople(database)
  const sessions = createSessions(database, people, {
    accessSeconds: 24 * 3600,
    refreshSeconds: 30 * 24 * 3600,
    searchSeconds: 3600,
    overlapSeconds: 60,
    ...tokens,
  })
  const attempts = createAttempts()
  const files = createFiles(dataFolder && join(dataFolder, UPLOADS))
  const media = createMedia(database, sessions, files)
  return {
    database,
    people,
    records: createRecords(database),
    media,
    rooms: createRooms(database, people, media),
    threads: createThreads(database, people, media),
    sessions,
    caller: sessions.caller,
    attempts,
    codes: createCodes(database, attempts, sessions.secret),
    deviceKeys: createDeviceKeys(database),
    outbox: createOutbox(),
    pushes: createPushes(database),
    live: createLive(sessions, people),
    faults: createFaults(),
  }
}

/** Accepts requests without a body that are marked as JSON, as the app sends them. */
const acceptSignedJson = (app: FastifyInstance) => {
  const parse = app.getDefaultJsonParser("error", "error")
  app.addContentTypeParser("application/json", { parseAs: "string" }, (request, body, done) => {
    const text = body.toString()
    if (!isAsSigned(request.headers["x-device-auth"], text))
      done(new Refusal(403, "The body isn't the one that was signed."))
    else if (text === "") done(null, undefined)
    else parse(request, text, done)
  })
}

export const createApp = async (options: AppOptions = {}) => {
  const { dataFolder, reset, staticFolder } = options
  const database = dataFolder ? await openDatabase(dataFolder, reset) : Database.inMemory()
  const services = createServices(database, options)
  if (services.people.accounts.size === 0) await addDemoFamilies(services)
  await services.media.removeForgotten()
  await services.media.removeDrafts()

  const app = Fastify({
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true, maxParamLength: 500 },
  })
  app.setErrorHandler(answerFailure)
  acceptSignedJson(app)
  answerOwnHost(app, options.host)
  allowLocalPages(app)
  app.addHook("onRequest", services.faults.hook)
  const stopReminders = startTaskReminders(services)
  app.addHook("preClose", async () => {
    stopReminders()
    services.pushes.close()
  })
  app.addHook("onClose", async () => database.close())

  services.live.attach(app)
  for (const [prefix, routes] of PARTS)
    await app.register(
      async scope => {
        // From the inside out: the turn at the database has to include the other two.
        if (prefix === MAIN_SERVICE) {
          answerOnce(scope, services)
          closeByDefault(scope, services)
        }
        if (!WITHOUT_DATABASE.includes(prefix)) answerInTurns(scope, database)
        await routes(scope, services)
      },
      { prefix },
    )

  const sendAppPage = createAppPage(openSwitches(database).read)
  if (options.bundler) await forwardToBundler(app, options.bundler, sendAppPage)
  const sendPage =
    !options.bundler && staticFolder && (await serveBrowserBuild(app, staticFolder, sendAppPage))
  app.setNotFoundHandler((request, reply) => {
    const path = request.url.split("?")[0] ?? ""
    if (sendPage && request.method === "GET" && !SERVICE_PATH.test(path) && !isBuildFile(path))
      return sendPage(reply)
    return reply.code(404).send({ statusCode: 404, message: `Nothing answers at ${path}.` })
  })

  const address = await app.listen({ host: "127.0.0.1", port: options.port ?? 0 })
  return { address, services, close: () => app.close() }
}
