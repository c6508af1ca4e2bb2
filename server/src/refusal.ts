import type { FastifyReply, FastifyRequest } from "fastify"
import { ZodError } from "zod"

/** An answer other than success; the message is a sentence that tells the caller what is wrong. */
export class Refusal extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
    /** For the few failures that the app tells apart by more than the status. */
    readonly code?: string,
  ) {
    super(message)
  }
}

// A declared function: only then does the compiler know that nothing after a call runs.
export function refuse(statusCode: number, message: string, code?: string): never {
  throw new Refusal(statusCode, message, code)
}

/** Status and sentence of anything thrown while a request was handled. */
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
  // What the HTTP library itself refuses: bodies that are too large or no JSON, for example.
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
