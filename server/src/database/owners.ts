/**
 * Whose a record can be: the collection that holds the owner, and the field of the record that
 * names it. Whatever goes takes along all that is its own.
 */
export const OWNERS = {
  user: { collection: "accounts", field: "appUserId" },
  family: { collection: "families", field: "familyId" },
  child: { collection: "children", field: "childId" },
  pregnancy: { collection: "pregnancies", field: "pregnancyId" },
  todoList: { collection: "todo-list", field: "todoListId" },
} as const

export type OwnerKind = keyof typeof OWNERS
/** "nobody" is for what the services keep for themselves. */
export type Ownership = OwnerKind | "nobody"

/** Every collection, and whose its records are. Those of records/kinds.ts say it there. */
export const COLLECTIONS = {
  accounts: "nobody",
  providerRedirects: "nobody",
  secrets: "nobody",
  switches: "nobody",

  // A family goes with the account that has founded it.
  families: "user",
  children: "family",
  pregnancies: "user",
  invitations: "user",

  codes: "user",
  deviceKeys: "user",
  sessions: "user",
  media: "user",

  // Who has paid can prove it after the account is closed, too.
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
  trackProgress: "user",

  "todo-list": "family",
  "todo-task": "todoList",
} satisfies Record<string, Ownership>
