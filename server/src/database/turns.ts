import { AsyncLocalStorage } from "node:async_hooks"
import { Refusal } from "../refusal.ts"

const BUSY = "The services are busy. Please try again."

/** One request's time with the database. */
interface Turn {
  readonly turns: Turns
  hasChanges: boolean
  /** The first id that was given to a new record. */
  firstId?: number
  /** Why nothing of it can be kept. */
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

/** Lets one request after the other use the database. */
export class Turns {
  private present: Turn | undefined
  private readonly waiting: (() => void)[] = []

  constructor(
    private readonly transactions: Transactions,
    /** Nobody waits longer for a turn, and no turn lasts longer. */
    private readonly patienceMs: number,
  ) {}

  /** The turn in which this is called; undefined outside of any. */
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

  /** Ends the current turn although its work goes on. */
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

  /** Takes back what isn't committed, and lets the next one in. */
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

/** What has been changed stays, whatever fails afterwards. */
const runAfterCommit = async ({ afterCommit }: Pick<Turn, "afterCommit">) => {
  for (const work of afterCommit.splice(0))
    try {
      await work()
    } catch (error) {
      console.error(error)
    }
}

/**
 * Does what must follow a stored change, and must not happen without it: a code, a mail, a push, an
 * event to the open apps, a removed file. It runs before the answer leaves; not at all when the
 * request fails.
 */
export const afterCommit = (work: () => unknown) => {
  const turn = turnOfRequest.getStore()
  if (turn?.turns.current()) turn.afterCommit.push(work)
  else void runAfterCommit({ afterCommit: [work] })
}

/**
 * Waits for something else than the database (a hash, a file, another service) while other requests
 * go on. It comes before the request's first change; what was read before may be out of date.
 */
export const outsideTurn = <T>(work: () => Promise<T>): Promise<T> => {
  const turn = turnOfRequest.getStore()
  return turn?.turns.current() ? turn.turns.pause(turn, work) : work()
}
