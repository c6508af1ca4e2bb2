import { randomBytes, randomUUID } from "node:crypto"
import type { IncomingHttpHeaders } from "node:http"
import type { FastifyRequest } from "fastify"
import type { Database } from "../database/database.ts"
import type { Account, People } from "../people.ts"
import { refuse } from "../refusal.ts"
import { type Claims, createTokens } from "./tokens.ts"

/**
 * The sender of a request, as proven by the token. Never rely on an id in the path or the body
 * instead.
 */
export type Caller = Account

export interface TokenSettings {
  accessSeconds: number
  refreshSeconds: number
  searchSeconds: number
  /** How long a refresh token still works after it was replaced, as renewals can overlap. */
  overlapSeconds: number
}

/** What a token is for. One of another kind is refused. */
type TokenKind =
  | "access"
  | "refresh"
  | "search"
  | "identity"
  | "provider-code"
  | "family-invite"
  | "upload"
  | "video-call"
  | "email"

interface Session {
  appUserId: number
  /** The id of the refresh token that is valid now. */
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
  const tokens = createTokens(secret)

  const sign = (kind: TokenKind, claims: Record<string, unknown>, seconds: number) =>
    tokens.sign({ ...claims, kind }, seconds)

  const read = (kind: TokenKind, token: string) => {
    const claims = tokens.read(token)
    return claims?.kind === kind ? claims : undefined
  }

  const verify = (kind: TokenKind, token: string, status = 401): Claims =>
    read(kind, token) ?? refuse(status, "The token is invalid or has expired.")

  const issueTokens = (sessionId: string, session: Session, account: Account) => {
    const { id, email, firstName, familyId } = account
    const { accessSeconds, refreshSeconds } = settings
    return {
      jwt: sign("access", { id, email, firstName, familyId, sessionId }, accessSeconds),
      refreshToken: sign("refresh", { sessionId, refreshId: session.refreshId }, refreshSeconds),
      jwtExpiresIn: accessSeconds,
      refreshTokenExpiresIn: refreshSeconds,
    }
  }

  const end = () => Date.now() + settings.refreshSeconds * 1000

  const open = (account: Account) => {
    sessions.deleteBelow("until", Date.now())
    const sessionId = randomUUID()
    const session = { appUserId: account.id, refreshId: randomUUID(), until: end() }
    return issueTokens(sessionId, sessions.set(sessionId, session), account)
  }

  const renew = (refreshToken: string) => {
    const { sessionId, refreshId } = verify("refresh", refreshToken)
    const session = sessions.get(String(sessionId)) ?? refuse(401, "This session has ended.")
    const account = people.accounts.get(session.appUserId) ?? refuse(401, "This account is closed.")
    if (refreshId !== session.refreshId) {
      const { former } = session
      if (!former || former.refreshId !== refreshId || former.until < Date.now())
        refuse(401, "This refresh token has been replaced.")
      // Of two renewals at once, both get the same token, so it doesn't matter which answer the app
      // keeps.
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
  const readToken = ({ headers }: { headers: IncomingHttpHeaders }) => {
    const own = headers["qel-jwt"]
    const token = typeof own === "string" && own ? own : bearer(headers.authorization)
    const { sessionId, exp } = verify("access", token ?? refuse(401, "Please sign in."))
    return { sessionId: String(sessionId), until: exp * 1000 }
  }

  /** The account of a session; undefined once it has ended. */
  const accountOf = (sessionId: string) => {
    const session = sessions.get(sessionId)
    return session && people.accounts.get(session.appUserId)
  }

  /** The session of each request's token, so that it is only read once. */
  const proven = new WeakMap<FastifyRequest, string>()

  const caller = async (request: FastifyRequest): Promise<Caller> => {
    const sessionId = proven.get(request) ?? readToken(request).sessionId
    proven.set(request, sessionId)
    return accountOf(sessionId) ?? refuse(401, "This session has ended.")
  }

  return {
    secret,
    settings,
    sign,
    read,
    verify,
    open,
    renew,
    caller,
    readToken,
    accountOf,
    closeAllOf: (account: Account) => sessions.deleteOf(account.id),
  }
}
