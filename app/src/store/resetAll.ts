import { createAction } from "@reduxjs/toolkit"

/** Sent at sign-out: resets everything that belongs to the user. */
export const resetAll = createAction("RESET_ALL")
