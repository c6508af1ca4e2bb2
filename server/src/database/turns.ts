import { AsyncLocalStorage } from "node:async_hooks"
import { Refusal } from "../refusal.ts"

const BUSY = "The services are busy. Please try again."

/** The time in which a request has the database for itself. */
interface Turn {
  readonly turns: Turns
  hasChanges: boolean
  /** The first id that was given to a new record. */
  firstId?: number
  /** The reason why nothing of the turn can be saved. */
  failure?: unknown
  limit?: ReturnType<typeof setTimeout>
  readonly afterCommit: (() => unknown)[]
}

const turnOfRequest = new AsyncLocalStorage<Turn>()

interface Transactions {
  begin(): void
  commit(): void
  rollBack(): void
}

/** Lets requests use the database one after the other. */
export class Turns {
  private present: Turn | undefined
  private readonly waiting: (() => void)[] = []

  constructor(
    private readonly transactions: Transactions,
    /** In ms, the longest time to wait for a turn, and the longest turn. */
    private readonly patienceMs: number,
  ) {}

  /** The turn of the calling code; undefined outside of any. */
  current() {
    const turn = turnOfRequest.getStore()
    if (turn?.turns !== this) return undefined
    if (turn.failure) throw turn.failure
    return turn === this.present ? turn : undefined
  }

  async take<T>(work: () => T | Promise<T>): Promise<T> {
    if (this.current()) return work()
    const turn: Turn = { turns: this, hasChanges: false, afterCommit: [] }
    await this.waitFor(turn)
    const result = await turnOfRequest.run(turn, async () => {
      try {
        const result = await work()
        this.commit(turn)
        return result
      } finally {
        this.end(turn)
      }
    })
    await runAfterCommit(turn)
    return result
  }

  /** Ends the current turn while its code is still running. */
  async endEarly(isKept: boolean) {
    const turn = this.current()
    if (!turn) return
    try {
      if (isKept) this.commit(turn)
    } finally {
      this.end(turn)
    }
    if (isKept) await runAfterCommit(turn)
  }

  /** Called before each change. */
  beginChanges() {
    const turn = this.current()
    if (turn && !turn.hasChanges) {
      this.transactions.begin()
      turn.hasChanges = true
    } else if (!turn && this.present?.hasChanges)
      throw new Error("This change needs a `transaction`: another one is under way.")
    return turn
  }

  async pause<T>(turn: Turn, work: () => Promise<T>): Promise<T> {
    if (turn.hasChanges) throw new Error("Wait for other things before anything is changed.")
    this.end(turn)
    try {
      return await turnOfRequest.exit(work)
    } finally {
      await this.waitFor(turn)
    }
  }

  private async waitFor(turn: Turn) {
    if (this.present)
      await new Promise<void>((resolve, reject) => {
        const start = () => {
          clearTimeout(timer)
          this.present = turn
          resolve()
        }
        const timer = setTimeout(() => {
          this.waiting.splice(this.waiting.indexOf(start), 1)
          reject(new Refusal(503, BUSY))
        }, this.patienceMs)
        this.waiting.push(start)
      })
    this.present = turn
    turn.limit = setTimeout(() => {
      console.error("A request waits for something else during its turn: see `outsideTurn`.")
      turn.failure = new Refusal(503, BUSY)
      this.end(turn)
    }, this.patienceMs)
  }

  private commit(turn: Turn) {
    if (turn.failure) throw turn.failure
    if (turn !== this.present || !turn.hasChanges) return
    this.transactions.commit()
    turn.hasChanges = false
  }

  /** Undoes uncommitted changes, and starts the next turn. */
  private end(turn: Turn) {
    if (turn !== this.present) return
    clearTimeout(turn.limit)
    try {
      if (turn.hasChanges) this.transactions.rollBack()
    } finally {
      turn.hasChanges = false
      this.present = undefined
      this.waiting.shift()?.()
    }
  }
}

/** Failures are only logged, as the changes are saved. */
const runAfterCommit = async ({ afterCommit }: Pick<Turn, "afterCommit">) => {
  for (const work of afterCommit.splice(0))
    try {
      await work()
    } catch (error) {
      console.error(error)
    }
}

/**
 * Runs code that must follow a saved change, and never happen without it: sending a code, mail,
 * push or live event, or removing a file. Runs before the answer is sent, and not at all if the
 * request fails.
 */
export const afterCommit = (work: () => unknown) => {
  const turn = turnOfRequest.getStore()
  if (turn?.turns.current()) turn.afterCommit.push(work)
  else void runAfterCommit({ afterCommit: [work] })
}

/**
 * Waits for something other than the database (a hash, a file, another service) while other
 * requests continue. Call it before the request's first change, and read again what you have read
 * before.
 */
export const outsideTurn = <T>(work: () => Promise<T>): Promise<T> => {
  const turn = turnOfRequest.getStore()
  return turn?.turns.current() ? turn.turns.pause(turn, work) : work()
}
