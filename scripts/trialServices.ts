/** The services that the phones' trial speaks to (app/trial): one family that has a bit of everything. */
import { createStoredSession } from "../e2e/session.ts"
import { createApp } from "../server/src/app.ts"
import { signIn } from "../server/src/testClient.ts"

const WEEKS_LEFT = 16

// They end with the tests, however those end.
process.stdin.on("end", () => process.exit()).resume()

const { address } = await createApp()
const { main } = await signIn(address, "camille")
const expectedEnd = new Date(Date.now() + WEEKS_LEFT * 7 * 86_400_000).toISOString()
await main("POST", "pregnancies", { expectedEnd, multiple: false })

console.log(JSON.stringify({ address, session: await createStoredSession(address, "camille") }))
