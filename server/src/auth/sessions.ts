import { randomBytes, randomUUID } from "node:crypto"
import type { FastifyRequest } from "fastify"
import { type JWTPayload, jwtVerify, SignJWT } from "jose"
import type { Journal } from "../journal.ts"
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
  accountId: number
  /** Names the refresh token that is valid now. */
  refreshId: string
  former?: { refreshId: string; until: number }
  until: number
}

export type Sessions = ReturnType<typeof createSessions>

export const createSessions = (journal: Journal, people: People, settings: TokenSettings) => {
  const sessions = journal.collection<Session>("sessions")
  const secrets = journal.collection<string>("secrets")
  const secretText =
    secrets.get("tokens") ?? secrets.set("tokens", randomBytes(32).toString("base64"))
  const secret = Buffer.from(secretText, "base64")

  const sign = (kind: TokenKind, claims: JWTPayload, seconds: number) =>
    new SignJWT({ ...claims, kind })
      .setProtectedHeader({ alg: "HS256" })
      .setIssuedAt()
      .setExpirationTime(Math.floor(Date.now() / 1000) + seconds)
      .sign(secret)

  const verify = async (kind: TokenKind, token: string, status = 401): Promise<JWTPayload> => {
    const answer = await jwtVerify(token, secret, { algorithms: ["HS256"] }).catch(() => undefined)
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

  const closeWhere = (isOver: (session: Session) => boolean) => {
    for (const [id, session] of sessions.entries()) if (isOver(session)) sessions.delete(id)
  }

  const open = (account: Account) => {
    closeWhere(session => session.until < Date.now())
    const sessionId = randomUUID()
    const session = { accountId: account.id, refreshId: randomUUID(), until: end() }
    return issueTokens(sessionId, sessions.set(sessionId, session), account)
  }

  const renew = async (refreshToken: string) => {
    const { sessionId, refreshId } = await verify("refresh", refreshToken)
    const session = sessions.get(String(sessionId)) ?? refuse(401, "This session has ended.")
    const account = people.accounts.get(session.accountId) ?? refuse(401, "This account is closed.")
    if (refreshId !== session.refreshId) {
      const { former } = session
      if (!former || former.refreshId !== refreshId || former.until < Date.now())
        refuse(401, "This refresh token has been replaced.")
      // The renewal that lost the race gets the winner's token, so that either may be kept.
      return issueTokens(String(sessionId), session, account)
    }
    const renewed = sessions.set(String(sessionId), {
      accountId: account.id,
      refreshId: randomUUID(),
      former: { refreshId: session.refreshId, until: Date.now() + settings.overlapSeconds * 1000 },
      until: end(),
    })
    return issueTokens(String(sessionId), renewed, account)
  }

  const callerOf = async (token: string | undefined): Promise<Caller> => {
    const { sessionId } = await verify("access", token ?? refuse(401, "Please sign in."))
    const session = sessions.get(String(sessionId)) ?? refuse(401, "This session has ended.")
    return people.accounts.get(session.accountId) ?? refuse(401, "This account is closed.")
  }

  /** The main service takes the token as `authorization: jwt ...`, the others as `qel-jwt`. */
  const caller = ({ headers }: FastifyRequest): Promise<Caller> => {
    const own = headers["qel-jwt"]
    if (typeof own === "string" && own) return callerOf(own)
    return callerOf(headers.authorization?.match(/^(?:jwt|bearer) (.+)$/i)?.[1])
  }

  return {
    secret,
    settings,
    sign,
    verify,
    open,
    renew,
    caller,
    closeAllOf: (account: Account) => closeWhere(({ accountId }) => accountId === account.id),
  }
}
