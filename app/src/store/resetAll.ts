import { createAction } from "@reduxjs/toolkit"

/** Sent at sign-out: what belongs to the user returns to its first state. */
export const resetAll = createAction("RESET_ALL")
