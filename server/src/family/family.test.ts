/*
 * Drives the family, photo, pregnancy and invitation routes over HTTP against one app, which
 * starts before the first test and closes after the last. Each test signs in the parents it needs
 * by first name and plays both sides of a relation, since most rules depend on who is asking.
 * Steps within a test build on each other: an invitation has to be sent before it can be accepted,
 * and a family joined before it can be left. Expected values mostly come from earlier replies, so
 * ids aren't written out.
 */
import assert from "node:assert/strict"
import { after, before, test } from "node:test"
import { createApp } from "../app.ts"
import { createClient, signIn } from "../testClient.ts"

let app: Awaited<ReturnType<typeof createApp>>
before(async () => {
  app = await createApp()
})
after(() => app.close())

/**
 * Sorted, so that the comparisons don't depend on the order in which the children are returned.
 */
const names = (kids: { firstName: string }[]) => kids.map(({ firstName }) => firstName).sort()

test("an invitation joins two families, and leaving parts them as they were", async () => {
  const emma = await signIn(app.address, "Emma")
  const nina = await signIn(app.address, "Nina")
  const addChild = (parent: typeof emma, firstName: string) =>
    parent.main("POST", "children", { firstName, sex: "f", birthDay: "2025-05-01" })
  await addChild(emma, "Ada")
  await addChild(nina, "Ivy")
  // Nina enters this while still in her own family. Its start lies within the window that Emma
  // asks for below, so it shows up there once the families are joined.
  const check = { title: "Check-up", start: "2026-05-01T08:00:00.000Z" }
  await nina.main("POST", "appointments", check)

  const targetEmail = nina.appUser.email
  assert.equal((await emma.main("POST", "family-pending-invite", { targetEmail })).status, 200)
  const received = (await nina.main("GET", "family-pending-invite/received")).data
  assert.equal(received.appUser.firstName, "Emma")
  // The start page's data has to carry the very same description as the route for received
  // invitations.
  assert.deepEqual((await nina.main("GET", "patients")).data.pendingInvite, received)
  const accept = `family-pending-invite/${received.id}/accept`
  // Emma sent the invitation, so its target address isn't hers and she gets 403. Only Nina, to
  // whom it is addressed, can accept it.
  assert.equal((await emma.main("PUT", accept)).status, 403)
  assert.equal((await nina.main("PUT", accept)).status, 200)

  // The first reply is Emma's and the second Nina's. Both are read after the acceptance and have
  // to agree on children, family and pregnancy.
  const [hers, his] = await Promise.all([emma, nina].map(one => one.main("GET", "patients")))
  assert.deepEqual(names(hers!.data.kids), ["Ada", "Ivy"])
  assert.deepEqual(his!.data.kids, hers!.data.kids)
  assert.equal(his!.data.familyId, hers!.data.familyId)
  assert.deepEqual(his!.data.pregnancy, hers!.data.pregnancy)
  assert.equal(his!.data.pendingInvite, null)
  const window = { start: "2026-01-01", end: "2027-01-01" }
  const shared = (await emma.list("appointments", window)).data
  assert.ok(shared.some((one: { title: string }) => one.title === check.title))
  // Nina's earlier appointment has to appear under Emma's family id too, not under the one that it
  // was entered with.
  assert.ok(shared.every((one: { familyId: number }) => one.familyId === hers!.data.familyId))

  const forEmma = (await emma.main("GET", "family/coparent")).data
  const forNina = (await nina.main("GET", "family/coparent")).data
  // Nina's account was read at sign-in, so its family id is still the one from before she joined.
  // Emma sees it because her coparent is the guest; Nina's coparent is the founder, so for her the
  // field is absent, not merely undefined.
  assert.equal(forEmma.previousFamilyId, nina.appUser.familyId)
  assert.equal("previousFamilyId" in forNina, false)
  // Emma never left her own family, so there is nothing for her to leave. Nina is the guest and
  // can.
  assert.equal((await emma.main("PUT", "family/leave")).status, 400)
  assert.equal((await nina.main("PUT", "family/leave")).status, 200)

  const after = (await nina.main("GET", "patients")).data
  // Each child goes back with the family it was entered in: Ivy to Nina, and Ada stays with Emma.
  assert.deepEqual(names(after.kids), ["Ivy"])
  assert.deepEqual(after.pregnancy, {})
  assert.equal(after.coparent, null)
  assert.deepEqual(names((await emma.main("GET", "patients")).data.kids), ["Ada"])
})

test("a QR code joins as well, and its owner can end the sharing", async () => {
  const emma = await signIn(app.address, "Emma")
  const olivia = await signIn(app.address, "Olivia")
  const invite = (await emma.main("GET", "family-pending-invite/qrCode")).data
  const accept = "family-pending-invite/qrCode/accept"
  // Emma holds a valid code, but joining refuses a guest who is also the founder.
  assert.equal((await emma.main("PUT", accept, invite)).status, 400)
  // A text that isn't a signed code gives 400 here, not a sign-in failure.
  assert.equal((await olivia.main("PUT", accept, { invite: "x" })).status, 400)
  assert.equal((await olivia.main("PUT", accept, invite)).data.appUser.firstName, "Emma")
  // The code hasn't expired yet. What refuses it the second time is that Emma's family is already
  // shared.
  assert.equal((await olivia.main("PUT", accept, invite)).status, 400)
  // Emma, as the founder, removes Olivia, who then has no coparent and gets an empty object.
  assert.equal((await emma.main("PUT", "family/kick")).status, 200)
  assert.deepEqual((await olivia.main("GET", "family/coparent")).data, {})
})

test("an invitation that can't be sent says why in the words that the app knows", async () => {
  const emma = await signIn(app.address, "Emma")
  const thomas = await signIn(app.address, "Thomas")
  const invite = async (from: typeof emma, targetEmail: string) =>
    (await from.main("POST", "family-pending-invite", { targetEmail })).data
  // The checks run in a fixed order and the first that fails gives the sentence, so each case here
  // has to pass all the checks before its own.
  assert.match((await invite(emma, emma.appUser.email)).message, /^Invite cant be sent to oneself$/)
  assert.match((await invite(emma, "thomas@demo.example")).message, /^User is already in a shared/)
  // Thomas already shares a family, which is checked before anything about the address.
  assert.match((await invite(thomas, "x@y.example")).message, /^This family already count more/)
  const { error } = await invite(emma, "julie@demo.example")
  // This refusal is recognised by its code, not by its sentence.
  assert.equal(error.code, "FAMILY_INVITE_INVALID_COUNTRY")
  // This one succeeds and stays pending, so the next is refused even though it goes to another
  // address.
  await invite(emma, "friend@new.example")
  assert.match((await invite(emma, "x@y.example")).message, /^1 pending invite already existing$/)
})

test("a photo goes up by a signed address and is seen by the family only", async () => {
  const camille = await signIn(app.address, "Camille")
  const thomas = await signIn(app.address, "Thomas")
  const emma = await signIn(app.address, "Emma")
  const child = camille.appUser.kids[0].id
  const photo = { filename: "Léa 1.jpg", ContentType: "image/jpeg" }
  const { data } = await camille.main("POST", "children/s3-uploader", photo)
  // Sends no authorization header: the signed address alone admits the upload.
  const put = (address: string, type: string, body: string) =>
    fetch(address, { method: "PUT", headers: { "content-type": type }, body })

  // The media id exists as soon as the address is given out, but a child can't refer to it until
  // the bytes have arrived.
  const early = await camille.main("PUT", `children/${child}`, { mediaId: data.mediaId })
  assert.equal(early.status, 400)
  // A wrong content type gives 415 and an altered address 403. Neither uses the address up, as the
  // proper upload after them still succeeds.
  assert.equal((await put(data.url, "text/html", "<script>")).status, 415)
  assert.equal((await put(`${data.url}x`, "image/jpeg", "bytes")).status, 403)
  assert.equal((await put(data.url, "image/jpeg", "bytes")).status, 200)
  const saved = await camille.main("PUT", `children/${child}`, { mediaId: data.mediaId })
  assert.equal(saved.data.image, data.readUrl)

  // Reading needs the token of a signed-in account, unlike uploading. Thomas shares Camille's
  // family and gets 200, Emma is outside it and gets 403, and a client without a token gets 401.
  const read = async ({ tokens }: typeof camille) => {
    const headers = { authorization: `Bearer ${tokens.jwt}` }
    return (await fetch(data.readUrl, { headers })).status
  }
  assert.equal(await read(thomas), 200)
  assert.equal(await read(emma), 403)
  assert.equal((await createClient(app.address).call("GET", data.readUrl)).status, 401)
  const page = { filename: "page.html", ContentType: "text/html" }
  // A type that isn't a picture is turned down before any address is given out.
  assert.equal((await camille.main("POST", "children/s3-uploader", page)).status, 400)
})

test("a pregnancy that one parent has ended isn't reopened by the other's late edit", async () => {
  const [camille, thomas] = [
    await signIn(app.address, "Camille"),
    await signIn(app.address, "Thomas"),
  ]
  const { id } = (await camille.main("POST", "pregnancies", { expectedEnd: "2027-01-01" })).data
  const open = { born: false, interrupted: false, multiple: true }
  // Thomas edits what Camille has entered: both parents may change the pregnancy while it is open.
  assert.equal((await thomas.main("PUT", `pregnancies/${id}`, open)).data.active, true)

  const end = { born: false, interrupted: true, keepInCycleData: true, endDate: "2026-08-01" }
  const ended = (await thomas.main("PUT", `pregnancies/${id}`, end)).data
  // This edit still says that the pregnancy is open and moves its expected end. The reply is the
  // ended record, unchanged, so the late edit is dropped without changing a single field.
  const edited = await camille.main("PUT", `pregnancies/${id}`, {
    ...open,
    expectedEnd: "2027-01-09",
  })
  assert.deepEqual(edited.data, ended)
  assert.deepEqual((await camille.main("GET", "patients")).data.pregnancy, {})
})

test("a pregnancy stays with its mother when the father who entered it leaves", async () => {
  const [camille, thomas] = [
    await signIn(app.address, "Camille"),
    await signIn(app.address, "Thomas"),
  ]
  // Thomas enters the pregnancy, so it is his until he leaves. Leaving hands it to Camille under
  // the same id.
  const { data } = await thomas.main("POST", "pregnancies", { expectedEnd: "2027-02-01" })
  await thomas.main("POST", "user-weights", { date: "2026-06-01", weight: 60 })
  assert.equal((await thomas.main("PUT", "family/leave")).status, 200)
  assert.deepEqual((await thomas.main("GET", "patients")).data.pregnancy, {})
  assert.equal((await camille.main("GET", "patients")).data.pregnancy.id, data.id)
  // The weight that Thomas entered stays with Camille as well.
  assert.equal((await camille.main("GET", "user-weights")).data.length, 1)
})

test("an invitation waits for whoever proves that the address is theirs", async () => {
  const visitor = createClient(app.address)
  const olivia = await signIn(app.address, "Olivia")
  const targetEmail = "max@new.example"
  const { data: invitation } = await olivia.main("POST", "family-pending-invite", { targetEmail })
  const password = "Secret99"
  // Signs up and logs in without confirming the address, so that each case below decides when the
  // proof comes.
  const signUp = async (email: string) => {
    const details = { email, password, firstName: "Max", locale: "en" }
    assert.equal((await visitor.main("POST", "signup", details)).status, 200)
    const { data } = await visitor.main("POST", "auth/login", { email, password })
    return createClient(app.address, data.tokens.jwt)
  }
  const isInvited = async ({ main }: typeof visitor) =>
    (await main("GET", "patients")).data.pendingInvite !== null
  const answer = `family-pending-invite/${invitation.id}`

  // Somebody changes to the address of another, and closes the account again.
  const thief = await signUp("thief@new.example")
  // Only the first address is proven. The proof doesn't carry over to the one that the account
  // changes to next, so the invitation stays hidden and can't be answered.
  await visitor.confirmEmail("thief@new.example")
  assert.equal((await thief.main("PUT", "patients", { email: targetEmail })).status, 200)
  assert.equal(await isInvited(thief), false)
  for (const way of ["accept", "decline"])
    assert.equal((await thief.main("PUT", `${answer}/${way}`)).status, 403)
  // Frees the address, so that Max can sign up with it. The invitation has to outlast this.
  await thief.main("POST", "auth/deactivate")

  const max = await signUp(targetEmail)
  assert.equal(await isInvited(max), false)
  assert.equal((await visitor.confirmEmail(targetEmail)).status, 200)
  // Nothing is sent again: the stored invitation shows as soon as the address is proven.
  assert.equal(await isInvited(max), true)
  assert.equal((await max.main("PUT", `${answer}/accept`)).status, 200)
})
