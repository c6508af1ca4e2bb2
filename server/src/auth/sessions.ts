import { createSecretKey, randomBytes, randomUUID } from "node:crypto"
import type { IncomingHttpHeaders } from "node:http"
import type { FastifyRequest } from "fastify"
import { type JWTPayload, jwtVerify, SignJWT } from "jose"
import type { Database } from "../database/database.ts"
import type { Account, People } from "../people.ts"
import { refuse } from "../refusal.ts"

/** Who sends a request, as proven by the token. Never trust an id in a path or a body instead. */
export type Caller = Account

export interface TokenSettings {
  accessSeconds: number
  refreshSeconds: number
  searchSeconds: number
  /** How long a refresh token still works after it was replaced: renewals can overlap. */
  overlapSeconds: number
}

/** What a token is good for; one kind never passes for another. */
type TokenKind =
  "access" | "refresh" | "search" | "identity" | "provider-code" | "family-invite" | "upload"

interface Session {
  appUserId: number
  /** Names the refresh token that is valid now. */
  refreshId: string
  former?: { refreshId: string; until: number }
  until: number
}

const bearer = (header?: string) => header?.match(/^(?:jwt|bearer) (.+)$/i)?.[1]

export type Sessions = ReturnType<typeof createSessions>

export const createSessions = (database: Database, people: People, settings: TokenSettings) => {
  const sessions = database.collection<Session>("sessions")
  const secrets = database.collection<string>("secrets")
  const secretText =
    secrets.get("tokens") ?? secrets.set("tokens", randomBytes(32).toString("base64"))
  const secret = Buffer.from(secretText, "base64")
  const key = createSecretKey(secret)

  const sign = (kind: TokenKind, claims: JWTPayload, seconds: number) =>
    new SignJWT({ ...claims, kind })
      .setProtectedHeader({ alg: "HS256" })
      .setIssuedAt()
      .setExpirationTime(Math.floor(Date.now() / 1000) + seconds)
      .sign(key)

  const verify = async (kind: TokenKind, token: string, status = 401): Promise<JWTPayload> => {
    const answer = await jwtVerify(token, key, { algorithms: ["HS256"] }).catch(() => undefined)
    if (answer?.payload.kind !== kind) refuse(status, "The token is invalid or has expired.")
    return answer.payload
  }

  const issueTokens = async (sessionId: string, session: Session, account: Account) => {
    const { id, email, firstName, familyId } = account
    const { accessSeconds, refreshSeconds } = settings
    const [jwt, refreshToken] = await Promise.all([
      sign("access", { id, email, firstName, familyId, sessionId }, accessSeconds),
      sign("refresh", { sessionId, refreshId: session.refreshId }, refreshSeconds),
    ])
    return {
      jwt,
      refreshToken,
      jwtExpiresIn: accessSeconds,
      refreshTokenExpiresIn: refreshSeconds,
    }
  }

  const end = () => Date.now() + settings.refreshSeconds * 1000

  const open = (account: Account) => {
    for (const [id, { until }] of sessions.entries()) if (until < Date.now()) sessions.delete(id)
    const sessionId = randomUUID()
    const session = { appUserId: account.id, refreshId: randomUUID(), until: end() }
    return issueTokens(sessionId, sessions.set(sessionId, session), account)
  }

  const renew = async (refreshToken: string) => {
    const { sessionId, refreshId } = await verify("refresh", refreshToken)
    const session = sessions.get(String(sessionId)) ?? refuse(401, "This session has ended.")
    const account = people.accounts.get(session.appUserId) ?? refuse(401, "This account is closed.")
    if (refreshId !== session.refreshId) {
      const { former } = session
      if (!former || former.refreshId !== refreshId || former.until < Date.now())
        refuse(401, "This refresh token has been replaced.")
      // The renewal that lost the race gets the winner's token, so that either may be kept.
      return issueTokens(String(sessionId), session, account)
    }
    const renewed = sessions.set(String(sessionId), {
      appUserId: account.id,
      refreshId: randomUUID(),
      former: { refreshId: session.refreshId, until: Date.now() + settings.overlapSeconds * 1000 },
      until: end(),
    })
    return issueTokens(String(sessionId), renewed, account)
  }

  /** The main service takes the token as `authorization: jwt ...`, the others as `qel-jwt`. */
  const readToken = async ({ headers }: { headers: IncomingHttpHeaders }) => {
    const own = headers["qel-jwt"]
    const token = typeof own === "string" && own ? own : bearer(headers.authorization)
    const { sessionId, exp = 0 } = await verify("access", token ?? refuse(401, "Please sign in."))
    return { sessionId: String(sessionId), until: exp * 1000 }
  }

  /** Whose session it is; undefined once it has ended. */
  const accountOf = (sessionId: string) => {
    const session = sessions.get(sessionId)
    return session && people.accounts.get(session.appUserId)
  }

  /** Which session the token of a request names; read once for each request. */
  const proven = new WeakMap<FastifyRequest, string>()

  const caller = async (request: FastifyRequest): Promise<Caller> => {
    const sessionId = proven.get(request) ?? (await readToken(request)).sessionId
    proven.set(request, sessionId)
    return accountOf(sessionId) ?? refuse(401, "This session has ended.")
  }

  return {
    secret,
    settings,
    sign,
    verify,
    open,
    renew,
    caller,
    readToken,
    accountOf,
    closeAllOf: (account: Account) => sessions.deleteOf(account.id),
  }
}
