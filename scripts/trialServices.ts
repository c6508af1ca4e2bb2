/** The local services for the phones' trial (app/trial), with one family that has some of everything. */
import { createStoredSession } from "../e2e/session.ts"
import { createApp } from "../server/src/app.ts"
import { signIn } from "../server/src/testClient.ts"

/**
 * 16 weeks are 112 days, so the pregnancy posted below always ends that far ahead of the moment
 * the script starts.
 */
const WEEKS_LEFT = 16

// Ends with the tests, even if they are killed.
process.stdin.on("end", () => process.exit()).resume()

const { address } = await createApp()
const { main, appUser } = await signIn(address, "camille")
const expectedEnd = new Date(Date.now() + WEEKS_LEFT * 7 * 86_400_000).toISOString()
await main("POST", "pregnancies", { expectedEnd, multiple: false })

const childId = appUser.kids[0].id
/**
 * Gives the id of the followed item, which the later requests and the printed result need.
 */
const follow = async (slug: string) => (await main("POST", "therapy-item", { slug })).data.id
const therapyItemId = await follow("sleep")
await main("PUT", `therapy-item/${therapyItemId}/associateChild`, { childId })
const { communityChatThreadId } = (await main("GET", `therapy-item/${therapyItemId}/details`)).data
const [consultation] = (await main("GET", "consultations/coming")).data

// The session and the second followed item are made while this object is built, after the details
// and the consultations have been read. The result is a single line of JSON on stdout, so a reader
// can parse that line alone.
console.log(
  JSON.stringify({
    address,
    session: await createStoredSession(address, "camille"),
    ids: {
      childId,
      consultationId: consultation.id,
      visioId: consultation.visioCode,
      therapyItemId: String(therapyItemId),
      newTherapyItemId: String(await follow("post_partum")),
      threadId: communityChatThreadId,
    },
  }),
)
