/**
 * Whose a record can be: the collection that holds the owner, and the field of the record that
 * names it. Whatever goes takes along all that is its own.
 *
 * A person's records are "user": they leave with her. The family's stay when one of the parents
 * goes. Where two parties share a record, such as a family and a professional, it belongs to the
 * one with whom it goes, and the other is a field of INDEXED_FIELDS. What outlives an account, such
 * as a payment, is "nobody"'s and names the account in such a field.
 */
export const OWNERS = {
  user: { collection: "accounts", field: "appUserId" },
  family: { collection: "families", field: "familyId" },
  child: { collection: "children", field: "childId" },
  pregnancy: { collection: "pregnancies", field: "pregnancyId" },
  todoList: { collection: "todo-list", field: "todoListId" },
  thread: { collection: "chatThreads", field: "threadId" },
} as const

export type OwnerKind = keyof typeof OWNERS
/** "nobody" is for records without an owner. */
export type Ownership = OwnerKind | "nobody"

/** All collections and their owners. Those in records/kinds.ts are listed there. */
export const COLLECTIONS = {
  accounts: "nobody",
  answers: "nobody",
  providerRedirects: "nobody",
  secrets: "nobody",
  switches: "nobody",

  // A family is removed with the account that founded it.
  families: "user",
  children: "family",
  pregnancies: "user",
  invitations: "user",

  codes: "user",
  deviceKeys: "user",
  sessions: "user",
  media: "user",
  pushTokens: "user",

  // Kept after the account is closed, as a proof of payment.
  payments: "nobody",
  slotChanges: "nobody",
  consultations: "user",
  therapyItems: "user",
  therapyToolAnswers: "user",

  belly: "user",
  contentViews: "user",
  favourites: "user",
  formAnswers: "user",
  recipeViews: "user",
  roomVisits: "user",
  trackProgress: "user",

  parentRoomEvents: "user",
  childRoomEvents: "child",

  // A group outlives its members; threads.ts removes what one of them leaves behind.
  chatThreads: "nobody",
  chatMembers: "thread",
  chatMessages: "thread",

  "todo-list": "family",
  "todo-task": "todoList",
} satisfies Record<string, Ownership>

/** Fields by which records are searched, besides their keys and owners. They get an index. */
export const INDEXED_FIELDS: Record<string, readonly string[]> = {
  accounts: ["email", "familyId", "mediaId", "phone"],
  answers: ["until"],
  appointments: ["targetedAppUserId", "targetedChildId"],
  belly: ["mediaId"],
  chatMembers: ["appUserId"],
  chatMessages: ["memberId"],
  chatThreads: ["appUserId", "childId", "programme"],
  children: ["mediaId"],
  invitations: ["targetEmail"],
  payments: ["appUserId", "secret"],
  providerRedirects: ["until"],
  sessions: ["until"],
}
