/*
 * Holds sent messages by thread until the service has shown them. put stores a message, fail marks
 * it as failed, and forget removes those that are no longer needed.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit"

import type { ChatMessageRecord } from "@/domain/chatMessage"

import { resetAll } from "../resetAll"

/** Messages sent from this phone, by thread: those on their way, and the ones that didn't arrive. */
const initialState: Record<string, ChatMessageRecord[]> = {}

const slice = createSlice({
  name: "sentChatMessages",
  initialState,
  reducers: {
    put: (state, { payload }: PayloadAction<ChatMessageRecord>) => {
      // A message put again replaces its older copy and moves to the end, so one id is never in a
      // thread twice.
      const others = state[payload.threadId]?.filter(({ id }) => id !== payload.id) ?? []
      state[payload.threadId] = [...others, payload]
    },
    fail: (state, { payload }: PayloadAction<Pick<ChatMessageRecord, "id" | "threadId">>) => {
      const message = state[payload.threadId]?.find(({ id }) => id === payload.id)
      if (message) message.status = "failed"
    },
    /** Forgets those that the service has shown. */
    forget: (
      state,
      { payload: { threadId, ids } }: PayloadAction<{ threadId: number | string; ids: string[] }>,
    ) => {
      // A thread with nothing left, or never known, has its key removed, so no empty lists pile
      // up.
      const left = state[threadId]?.filter(({ id }) => !ids.includes(id))
      if (left?.length) state[threadId] = left
      else delete state[threadId]
    },
  },
  extraReducers: builder => builder.addCase(resetAll, () => initialState),
})

export const sentChatMessages = slice.reducer
export const sentChatMessageCreators = slice.actions
