import type { FastifyReply, FastifyRequest } from "fastify"
import { ZodError } from "zod"

/** An answer other than success. The message tells the caller what is wrong. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
    /** For failures that the app can't tell apart by their status. */
    readonly code?: string,
  ) {
    super(message)
  }
}

// A function declaration, so that the compiler knows that it never returns.
export function refuse(statusCode: number, message: string, code?: string): never {
  throw new Refusal(statusCode, message, code)
}

/** The status and message for anything that a handler throws. */
export const describeFailure = (error: unknown) => {
  if (error instanceof Refusal) {
    const { statusCode, message, code } = error
    return { statusCode, message, ...(code && { error: { code } }) }
  }
  if (error instanceof ZodError) {
    const [issue] = error.issues
    const place = issue?.path.join(".")
    return { statusCode: 400, message: [place, issue?.message].filter(Boolean).join(": ") }
  }
  // Errors of the HTTP library, such as a body that is too large or isn't JSON.
  if (error instanceof Error && "statusCode" in error && typeof error.statusCode === "number") {
    if (error.statusCode < 500) return { statusCode: error.statusCode, message: error.message }
  }
  console.error(error)
  return { statusCode: 500, message: "The service has failed. Its console says why." }
}

export const answerFailure = (error: unknown, _: FastifyRequest, reply: FastifyReply) => {
  const failure = describeFailure(error)
  return reply.code(failure.statusCode).send(failure)
}
