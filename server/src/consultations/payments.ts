import { randomUUID } from "node:crypto"
import type { Services } from "../app.ts"
import type { Account } from "../people.ts"
import { refuse } from "../refusal.ts"
import type { Category } from "./categories.ts"

/** A payment for one consultation. */
export interface Payment {
  id: string
  appUserId: number
  categoryId: number
  /** In cents. */
  amount: number
  state: "open" | "paid" | "failed" | "refunded"
  /** Authorizes the payment sheet to pay. */
  secret: string
  consultationId?: number
}

/** Card payments. Charging the card is up to the payment platform. */
export const openPayments = ({ database }: Pick<Services, "database">) => {
  const payments = database.collection<Payment>("payments")

  const change = (payment: Payment, changes: Partial<Payment>) =>
    payments.set(payment.id, { ...payment, ...changes })

  /** Whether a payment of this account for this category is paid but not used yet. */
  const isOwed =
    ({ appUserId, categoryId, state, consultationId }: Payment, account: Account) =>
    (category: number) =>
      appUserId === account.id &&
      categoryId === category &&
      state === "paid" &&
      consultationId === undefined

  return {
    /** Returns a new payment, or one that is paid but not used yet. */
    request(account: Account, { id: categoryId, price: amount }: Category) {
      const paid = payments
        .where("appUserId", account.id)
        .find(payment => isOwed(payment, account)(categoryId))
      if (paid) return paid
      const id = `pi_${randomUUID()}`
      const secret = `${id}_secret_${randomUUID()}`
      const appUserId = account.id
      return payments.set(id, { id, appUserId, categoryId, amount, state: "open", secret })
    },

    /** Stores the result of the payment sheet. */
    settle(secret: string, state: "paid" | "failed") {
      const payment =
        payments.where("secret", secret)[0] ?? refuse(404, "There is no such payment.")
      if (payment.state === "paid" || payment.state === "refunded")
        refuse(409, "This has been paid already.")
      return change(payment, { state })
    },

    assertUsable(id: string, account: Account, categoryId: number) {
      const payment = payments.get(id)
      if (!payment || !isOwed(payment, account)(categoryId))
        refuse(402, "paymentIntentId: this pays for no such consultation.")
      return payment
    },

    use: (payment: Payment, consultationId: number) => change(payment, { consultationId }),

    /** What has paid for this consultation, or for none yet: what covers another one stays. */
    refund(id: string, account: Account, consultationId?: number) {
      const payment = payments.get(id)
      if (
        payment?.state === "paid" &&
        payment.appUserId === account.id &&
        payment.consultationId === consultationId
      )
        change(payment, { state: "refunded" })
    },
  }
}
