/*
 * Tests signing in and staying signed in, by password, code, enrolled device and Google, over HTTP
 * against one app. All tests share that app and its demo families, so what one changes stays for
 * the next: a linked identity, a new password, used-up attempts. `client` sends requests without a
 * session; where one is needed, a test signs in or makes a second client with the token it
 * received. Codes are read back with `lastCode`, as no real message arrives.
 */
import assert from "node:assert/strict"
import { createHash, webcrypto } from "node:crypto"
import { after, before, describe, test } from "node:test"
import { setTimeout as wait } from "node:timers/promises"
import { createApp } from "../app.ts"
import { DEMO_PASSWORD } from "../demo/accounts.ts"
import { createClient, signIn } from "../testClient.ts"

let app: Awaited<ReturnType<typeof createApp>>
let client: ReturnType<typeof createClient>
before(async () => {
  // Shortens the time in which a replaced refresh token still works from 60 seconds to one, so
  // that the renewal test can wait for its end.
  app = await createApp({ tokens: { overlapSeconds: 1 } })
  client = createClient(app.address)
})
after(() => app.close())

/**
 * Decodes the middle part of the token, its claims, without checking the signature.
 */
const claimsOf = (jwt: string) =>
  JSON.parse(Buffer.from(jwt.split(".")[1]!, "base64url").toString())
const julie = { email: "julie@demo.example", password: DEMO_PASSWORD }
const juliesPhone = "+33612345678"

describe("e-mail and password", () => {
  test("the answer opens a session whose token names the family", async () => {
    const { tokens, appUser, main } = await signIn(app.address, "Camille")
    const claims = claimsOf(tokens.jwt)
    assert.equal(claims.familyId, appUser.familyId)
    // Both claims are in seconds, so their difference is the lifetime that the app is told.
    assert.equal(claims.exp - claims.iat, tokens.jwtExpiresIn)
    assert.deepEqual(appUser.pregnancy, {})
    assert.equal(appUser.pendingInvite, null)
    // The sign-in and a later read have to describe the account in the same way.
    assert.deepEqual((await main("GET", "patients")).data, appUser)
  })

  test("a wrong password and an unknown address are answered alike, and too many tries end", async () => {
    const wrong = await client.main("POST", "auth/login", { ...julie, password: "nope" })
    const unknown = await client.main("POST", "auth/login", {
      email: "nobody@demo.example",
      password: "nope",
    })
    assert.equal(wrong.status, 401)
    // Compares the whole answers, not just the status: any difference would tell which addresses
    // have an account.
    assert.deepEqual(unknown, wrong)
    // Tries are counted by address, so using up those of this one doesn't lock out Julie.
    const login = { email: "victim@demo.example", password: "nope" }
    // Sent all at once, to show that a try is counted before its password is checked. Of the
    // twelve, ten are answered and two are refused.
    const tries = await Promise.all(
      Array.from({ length: 12 }, () => client.main("POST", "auth/login", login)),
    )
    assert.deepEqual(tries.map(({ status }) => status).sort(), [...Array(10).fill(401), 429, 429])
  })

  test("a new account signs in at once, or with a code when it has a phone", async () => {
    const details = { firstName: "Zoé", password: "Secret99", newsLetter: true, survey: false }
    const email = "zoe@new.example"
    // Asks whether the address is free. The same question gets 409 once the account exists.
    assert.equal((await client.main("POST", "signup/email", { email })).status, 200)
    const signup = { ...details, email, locale: "en" }
    // A name of blanks is empty after trimming.
    assert.equal((await client.main("POST", "signup", { ...signup, firstName: " " })).status, 400)
    assert.equal((await client.main("POST", "signup", signup)).status, 200)
    assert.equal((await client.main("POST", "signup/email", { email })).status, 409)
    const login = await client.main("POST", "auth/login", { email, password: "Secret99" })
    assert.deepEqual(login.data.appUser.scenarios, [])

    const phone = "+33611223344"
    const french = { ...signup, email: "lou@new.example", locale: "fr", phone }
    assert.equal((await client.main("POST", "signup", french)).status, 200)
    // The password is right, but an account with a phone gets only the number to which a code can
    // go.
    const first = await client.main("POST", "auth/login", french)
    assert.equal(first.data.tokens, undefined)
    assert.equal(first.data.phone, phone)
    // A number that nobody has proven to be theirs isn't taken.
    assert.equal((await client.main("POST", "signup/phone", { phone })).status, 200)
    await client.main("POST", "auth/send_sms2fa", french)
    const code = await client.lastCode(phone)
    assert.equal((await client.main("POST", "auth/2fa", { ...french, code })).status, 200)
    // The code has proven the number, so from now on it is taken.
    assert.equal((await client.main("POST", "signup/phone", { phone })).status, 409)
  })
})

test("a body that was changed after the app had signed it is refused", async () => {
  // The digest covers the prefix "phone." and the body. The header repeats the prefix before the
  // digest.
  const digest = (text: string) => createHash("sha256").update(`phone.${text}`).digest("hex")
  const send = (body: object, signed: string) =>
    client.call("POST", "/main/apifo/signup/email", body, {
      "x-device-auth": `phone.${digest(signed)}`,
    })
  const body = { email: "free@new.example" }
  assert.equal((await send(body, JSON.stringify(body))).status, 200)
  assert.equal((await send(body, '{"email":"other@new.example"}')).status, 403)
  // For an empty body the app signs `{"empty":true}`. A 400 instead of a 403 shows that the
  // signature was accepted and only the content refused.
  assert.equal((await send({}, '{"empty":true}')).status, 400)
})

describe("renewal", () => {
  const renew = (token: string) =>
    client.call("POST", "/main/apifo/auth/refresh", {}, { authorization: `refresh ${token}` })

  test("renewals that overlap both succeed, the replaced token ends soon after", async () => {
    const { tokens } = await signIn(app.address, "Nina")
    // Two requests of the app may find the token expired at the same moment. If the first renewal
    // ended the old token at once, the second would sign the user out.
    const [one, other] = await Promise.all([renew(tokens.refreshToken), renew(tokens.refreshToken)])
    assert.equal(one.status, 200)
    assert.equal(other.status, 200)
    // Just longer than the overlap of one second set above.
    await wait(1_100)
    assert.equal((await renew(tokens.refreshToken)).status, 401)
    // Both renewals gave a token that lasts: using one doesn't end the other.
    const next = await renew(one.data.refreshToken)
    assert.equal(next.status, 200)
    assert.equal((await renew(other.data.refreshToken)).status, 200)
    // The access token isn't accepted in place of a refresh token.
    assert.equal((await renew(next.data.jwt)).status, 401)
  })
})

describe("second factor", () => {
  test("a code by SMS, by e-mail or from the settings works once", async () => {
    const due = await client.main("POST", "auth/login", julie)
    assert.equal(due.data.tokens, undefined)
    await client.main("POST", "auth/send_sms2fa", julie)
    const code = await client.lastCode(juliesPhone)
    assert.match(code, /^\d{8}$/)
    const session = await client.main("POST", "auth/2fa", { ...julie, code, platform: "android" })
    assert.equal(session.data.appUser.firstName, "Julie")
    // The same code again, now used up.
    assert.equal((await client.main("POST", "auth/2fa", { ...julie, code })).status, 400)

    await client.main("POST", "auth/email-2fa-backup-code", julie)
    const mailed = await client.lastCode(julie.email)
    assert.equal((await client.main("POST", "auth/2fa", { ...julie, code: mailed })).status, 200)

    // A code from the settings needs a session, here the one opened by SMS. It is then used by a
    // client without one.
    const signedIn = createClient(app.address, session.data.tokens.jwt)
    const shown = (await signedIn.main("POST", "auth/generate-2fa-backup-code")).data.code
    assert.equal((await client.main("POST", "auth/2fa", { ...julie, code: shown })).status, 200)
  })

  test("guessing ends after five codes, the right one then included", async () => {
    // Grace appears in this test alone, because it uses up her attempts.
    const grace = { email: "grace@demo.example", password: DEMO_PASSWORD }
    await client.main("POST", "auth/send_sms2fa", grace)
    const code = await client.lastCode("+447700900123")
    for (let guess = 0; guess < 5; guess++)
      assert.equal((await client.main("POST", "auth/2fa", { ...grace, code: "x" })).status, 400)
    // The code is right and unused, yet the sixth try is refused before that matters.
    assert.equal((await client.main("POST", "auth/2fa", { ...grace, code })).status, 429)
  })

  test("an enrolled device decrypts its code", async () => {
    const { subtle } = webcrypto
    // The device keeps the private key and hands out only the public one, so that nobody else can
    // read what is encrypted for it.
    const keys = await subtle.generateKey({ name: "ECDH", namedCurve: "P-256" }, true, [
      "deriveBits",
    ])
    const raw = await subtle.exportKey("raw", keys.publicKey)
    const touchIdPublicKey = Buffer.from(raw).toString("base64")
    // The message holds the sender's public key in bytes 0 to 64, the nonce in the next 12, and
    // then the encrypted text with its tag. The shared secret of the two key pairs goes through
    // HKDF to give the AES key.
    const decrypt = async (message: string) => {
      const bytes = new Uint8Array(Buffer.from(message, "base64"))
      const curve = { name: "ECDH", namedCurve: "P-256" }
      // A public key for ECDH takes no usages; with "deriveBits" here the import would fail.
      const sender = await subtle.importKey("raw", bytes.subarray(0, 65), curve, false, [])
      const shared = await subtle.deriveBits({ name: "ECDH", public: sender }, keys.privateKey, 256)
      const secret = await subtle.importKey("raw", shared, "HKDF", false, ["deriveKey"])
      // Part of the key derivation: with any other text the key differs and decryption fails.
      const info = new TextEncoder().encode("qel-device-key")
      const hkdf = { name: "HKDF", hash: "SHA-256", salt: new Uint8Array(), info }
      const aes = { name: "AES-GCM", length: 256 }
      const key = await subtle.deriveKey(hkdf, secret, aes, false, ["decrypt"])
      // Bytes 65 to 76, as the end of `subarray` is excluded. `decrypt` expects the tag at the end
      // of the text, where it already is.
      const opened = { name: "AES-GCM", iv: bytes.subarray(65, 77) }
      return Buffer.from(await subtle.decrypt(opened, key, bytes.subarray(77))).toString()
    }

    await client.main("POST", "auth/send_sms2fa", julie)
    const code = await client.lastCode(juliesPhone)
    const { data } = await client.main("POST", "auth/2fa", { ...julie, code })
    const signedIn = createClient(app.address, data.tokens.jwt)
    const device = { deviceId: "phone-1", touchIdPublicKey }
    // Enrolling takes two steps: the service encrypts a message for the new key, and the device
    // proves that it holds the private half by sending the message back decrypted.
    const challenge = await signedIn.main("POST", "device/prepareTouchId", device)
    const enroll = (plainMessage: string) =>
      signedIn.main("POST", "device/enrollTouchId", { ...device, plainMessage })
    assert.equal((await enroll("guess")).status, 403)
    // The wrong guess before hasn't used up the challenge.
    assert.equal((await enroll(await decrypt(challenge.data.encryptedMessage))).status, 200)

    // Sent without a session: password and device id suffice to ask for a code, but only the
    // enrolled key can read it.
    const request = { ...julie, deviceId: "phone-1" }
    const sent = await client.main("POST", "auth/send_touchId2fa", request)
    const received = await decrypt(sent.data.encryptedMessage)
    assert.equal((await client.main("POST", "auth/2fa", { ...julie, code: received })).status, 200)
  })
})

describe("Google through its page", () => {
  /** Opens the page, chooses somebody, and gives the link that leads back to the app. */
  const choose = async (authorizationUrl: string, email: string) => {
    assert.equal((await client.call("GET", authorizationUrl)).status, 200)
    const consent = new URL(authorizationUrl)
    consent.pathname += "/consent"
    consent.searchParams.set("email", email)
    consent.searchParams.set("givenName", "Alex")
    // The redirect leads to a link of the app, so its address is read instead of followed.
    const answer = await fetch(consent, { redirect: "manual" })
    return answer.headers.get("location") ?? ""
  }

  test("signs in who is linked, and tells the others apart", async () => {
    const enter = async (email: string) => {
      const { data } = await client.main("GET", "auth/signinEndpoint/google")
      const redirectUrl = await choose(data.authorizationUrl, email)
      assert.match(redirectUrl, /\/authorize\/mobile\/google\?/)
      const body = { redirectUrl, codeVerifier: data.codeVerifier }
      return client.main("POST", "auth/signinValidation/google", body)
    }
    assert.equal((await enter("olivia@demo.example")).data.appUser.firstName, "Olivia")
    // No account has this address yet. The next test signs it up, so it has to come later.
    assert.equal((await enter("alex@demo.example")).status, 404)
    const emma = await enter("emma@demo.example")
    // Emma has an account that isn't linked to Google. She gets neither a session nor a phone for
    // a code.
    assert.equal(emma.data.tokens ?? emma.data.phone, undefined)

    const { providerToken, phone } = (await enter(julie.email)).data
    // Takes the place of e-mail and password in the requests for the second factor.
    const proof = { provider: "google", providerToken }
    await client.main("POST", "auth/send_sms2fa", proof)
    const code = await client.lastCode(phone)
    const session = await client.main("POST", "auth/2fa", { ...proof, code })
    const signedIn = createClient(app.address, session.data.tokens.jwt)
    // The token from the page is still good after the code, so linking doesn't need a second visit
    // to Google.
    await signedIn.main("POST", "auth/attachValidation/google", { providerToken })
    assert.deepEqual((await signedIn.main("GET", "patients")).data.authProviders, ["google"])
    // Once linked, Google alone opens a session, without a code.
    assert.ok((await enter(julie.email)).data.tokens)
  })

  test("a verifier fits its own link only, and only once", async () => {
    const begin = async () => (await client.main("GET", "signup/endpoint/google")).data
    // Two sign-ups are begun, so that there is a genuine verifier that belongs to another link.
    const [one, other] = [await begin(), await begin()]
    const redirectUrl = await choose(one.authorizationUrl, "alex@demo.example")
    const finish = (codeVerifier: string) =>
      client.main("POST", "signup/finalize/google", { redirectUrl, codeVerifier, newsLetter: true })
    assert.equal((await finish("")).status, 403)
    assert.equal((await finish(other.codeVerifier)).status, 403)
    // The refusals before haven't used up the link; this success does, and the next call with the
    // same verifier gets 403.
    assert.equal((await finish(one.codeVerifier)).data.appUser.email, "alex@demo.example")
    assert.equal((await finish(one.codeVerifier)).status, 403)
  })

  test("an identity that another account uses can't be attached", async () => {
    const { main } = await signIn(app.address, "Nina")
    // The subject is the identity with which Olivia signs in; the e-mail address differs, so it
    // can't be what gives the match.
    const identity = { provider: "google", subject: "olivia@demo.example", email: "o@g.example" }
    const { data } = await client.call("POST", "/demo/identity-token", identity)
    const body = { provider: "google", identityToken: data.identityToken }
    assert.equal((await main("POST", "auth/attachWithVendor", body)).status, 400)
    // One more character spoils the token: 403 for a token that isn't genuine, 400 for a genuine
    // one whose identity is in use.
    const forged = { ...body, identityToken: `${data.identityToken}x` }
    assert.equal((await main("POST", "auth/attachWithVendor", forged)).status, 403)
  })
})

test("a new password ends the sessions opened with the old one", async () => {
  const { main, appUser } = await signIn(app.address, "Emma")
  // An address without an account gets an ordinary answer, which doesn't reveal that it is
  // unknown.
  assert.deepEqual(
    (await client.main("POST", "auth/reset_email", { email: "x@y.example" })).data,
    {},
  )
  await client.main("POST", "auth/reset_email", { email: appUser.email })
  const body = {
    email: appUser.email,
    new_password: "Another1",
    pwd_reset_code: await client.lastCode(appUser.email),
  }
  // A single wrong code doesn't end the right one, which works next.
  const wrong = await client.main("POST", "auth/reset_password", { ...body, pwd_reset_code: "1" })
  assert.equal(wrong.status, 400)
  assert.equal((await client.main("POST", "auth/reset_password", body)).status, 200)
  // `main` still carries the token from before the change.
  assert.equal((await main("GET", "patients")).status, 401)
  const login = { email: appUser.email, password: "Another1" }
  assert.equal((await client.main("POST", "auth/login", login)).status, 200)
})

test("three hundred wrong passwords beside thirty changes of a profile lose nothing", async () => {
  const { main } = await signIn(app.address, "Nina")
  // Each change sets a field of its own. If two of them read the profile before either wrote it,
  // the later write would drop the other's field.
  const fields = Array.from({ length: 30 }, (_, index) => `answer${index}`)
  // Every attempt has its own address, so none reaches the limit of tries and all are answered
  // with 401. They aren't awaited yet, so that they run beside the changes.
  const attempts = Array.from({ length: 300 }, (_, index) =>
    client.main("POST", "auth/login", { email: `nobody${index}@new.example`, password: "nope" }),
  )
  const changes = fields.map(field => main("PUT", "profiles", { [field]: true }))
  for (const { status } of await Promise.all(changes)) assert.equal(status, 200)
  const { profile } = (await main("GET", "patients")).data
  // A failure lists the fields that were lost.
  assert.deepEqual(
    fields.filter(field => !profile[field]),
    [],
  )
  for (const { status } of await Promise.all(attempts)) assert.equal(status, 401)
})
