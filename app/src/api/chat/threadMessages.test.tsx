/*
 * Checks how messages sent from this phone are merged with those read from the service, and how a
 * thread's last message reaches the cached thread list. The first test calls addSent directly; the
 * others run the hooks against served answers. Rooms are opened and unmounted in turn over one
 * store, which is how a failed message outlives its screen.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native"
import type { ChatMessageRecord } from "@/domain/chatMessage"

import { sentChatMessageCreators } from "@/store/slices/sentChatMessages"

import { setBaseURL } from "../http/mainClient"
import { TOKENS_QUERY_KEYS } from "../session/tokens"
import { createTestApp, createToken, requests, serve } from "../testing/services"
import {
  AI_CHAT_THREADS_QUERY_KEYS,
  type ChatThreadMetadata,
  useCreateAIChatThread,
  useTellThreadList,
} from "./assistantThreads"
import { addSent, useSendTherapyCommunityChatMessage, useThreadMessages } from "./threadMessages"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("../testing/storage"))

/**
 * The minute decides the place in the thread. Without a status the field is left out, as in a
 * message that the service has stored.
 */
const message = (id: string, minute: number, status?: "pending" | "failed"): ChatMessageRecord => ({
  id,
  threadId: "5",
  authorId: 7,
  type: "user",
  contents: [{ type: "text", data: { text: id } }],
  createdAt: `2030-01-01T10:${String(minute).padStart(2, "0")}:00Z`,
  ...(status && { status }),
})

const openApp = () => {
  setBaseURL("http://main.example")
  const app = createTestApp()
  const tokens = { jwt: createToken("first"), refreshToken: "r", jwtExpiresIn: 3600 }
  app.client.setQueryData(TOKENS_QUERY_KEYS, { data: tokens })
  return app
}

test("sent messages stand where their time belongs, once", () => {
  const pages = {
    pages: [{ data: [message("c", 3), message("a", 1)] }],
    pageParams: [undefined],
  }
  // "a" was read already, so the failed copy is dropped although its minute 9 is later. "b" at 2
  // goes between "c" at 3 and "a" at 1, and "d" at 4 comes first.
  const sent = [message("a", 9, "failed"), message("b", 2, "failed"), message("d", 4, "pending")]
  expect(addSent(pages, sent).map(({ id, status }) => `${id} ${status}`)).toEqual([
    "d pending",
    "c undefined",
    "b failed",
    "a undefined",
  ])
})

test("a message that fails stays for another try, also when the room was left", async () => {
  const stored: ChatMessageRecord[] = []
  let isBroken = true
  // Sending fails with 400 until isBroken is cleared. From then on a sent message is stored at
  // minute 5, in front, as pages run from newest to oldest.
  serve(({ method, url, body }) => {
    if (url.endsWith("/me")) return { data: { id: 7 } }
    if (method === "GET") return { data: stored }
    if (isBroken) return { status: 400, data: {} }
    const { id } = body as ChatMessageRecord
    stored.unshift(message(id, 5))
    return { data: stored[0] }
  })
  const app = openApp()
  const { wrapper } = app
  const open = () =>
    renderHook(
      () => ({ ...useThreadMessages("5"), send: useSendTherapyCommunityChatMessage("5").mutate }),
      { wrapper },
    )
  const shows = (room: ReturnType<typeof open>, ...states: (string | undefined)[]) =>
    waitFor(() =>
      expect(room.result.current.records.map(({ status }) => status ?? "sent")).toEqual(states),
    )
  const text = { id: "x", contents: [{ type: "text", data: { text: "Hello" } }] }

  const first = open()
  await waitFor(() => expect(first.result.current.isSuccess).toBe(true))
  act(() => first.result.current.send(text))
  await shows(first, "failed")
  first.unmount()
  const second = open()
  await shows(second, "failed")
  second.unmount()

  // The app ends while it is being sent again.
  const { store } = app
  // Put straight into the store, "y" is pending but not in underWay, so useSentMessages shows it
  // as failed.
  store.dispatch(sentChatMessageCreators.put({ ...message("y", 6, "pending"), threadId: "5" }))
  const third = open()
  await shows(third, "failed", "failed")
  isBroken = false
  act(() => third.result.current.send(text))
  // The stored "x" comes back with minute 5 and stands below "y" at minute 6, which is still
  // unsent.
  await shows(third, "failed", "sent")
  // Now the service has "y" too: the next reading makes its id known, and the pending copy is
  // forgotten.
  stored.unshift(message("y", 6))
  await act(() => third.result.current.refetch())
  await shows(third, "sent", "sent")
  third.unmount()
  // "y" went with the refetch; "x", stored and without a status, is forgotten on unmount.
  expect(store.getState().sentChatMessages).toEqual({})
})

test("a conversation that was opened by itself doesn't pass for the whole list", async () => {
  serve(() => ({ data: { id: "5", lastMessage: null } }))
  const { client, wrapper } = openApp()
  const key = AI_CHAT_THREADS_QUERY_KEYS.GET()
  const { result } = renderHook(
    () => ({
      creation: useCreateAIChatThread({ args: { type: "AI_PARENT_CHAT" }, enabled: true }),
      tell: useTellThreadList(),
    }),
    { wrapper },
  )
  await waitFor(() => expect(result.current.creation.data?.id).toBe("5"))
  result.current.tell(message("a", 1))
  // A list made of this one thread would look complete to its readers, so nothing may be written
  // before the list was read.
  expect(client.getQueryData(key)).toBeUndefined()

  // The id is a number here while the messages carry the text "5"; both have to match.
  const known = { id: 5, chatThreadId: 5, type: "AI_PARENT_CHAT" as const }
  client.setQueryData<ChatThreadMetadata[]>(key, [known])
  // "b" at minute 2 becomes the last message, "older" at 1 doesn't replace it, and "same time" at
  // 2 does, since equal times let the later call win.
  for (const [id, minute] of [
    ["b", 2],
    ["older", 1],
    ["same time", 2],
  ] as const)
    result.current.tell(message(id, minute))
  expect(client.getQueryData<ChatThreadMetadata[]>(key)?.[0]?.lastMessage?.id).toBe("same time")
  expect(requests.length).toBeGreaterThan(0)
})
