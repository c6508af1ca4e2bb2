/*
 * Mounts both room components with fixed insets and checks what appears on screen and what the
 * host's callbacks receive. Two helpers do the groundwork: one builds a message from a text, the
 * other renders a list of messages with extra props. No native layout or scrolling takes place
 * here, so some tests take the FlatList from the tree and call its props themselves.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { createRef } from "react"
import { FlatList, Text } from "react-native"
import { SafeAreaInsetsContext } from "react-native-safe-area-context"
import type { ChatHandle } from "../core/Chat.tsx"
import type { ChatMessageContent, KitMessage } from "../records.ts"
import { CommunityQelssenger, Qelssenger, type QelssengerProps } from "./Qelssenger.tsx"

/**
 * Handed straight to the context, so components that read insets get a value without a native
 * provider measuring the screen.
 */
const EDGES = { top: 0, right: 0, bottom: 0, left: 0 }
const participants = {
  me: { participantId: "me", name: "Camille" },
  her: { participantId: "her", name: "Sophie", isQel: true },
}

/**
 * The text doubles as the id, so two messages with the same text in one list would share an id.
 * The others are spread last and override any default, such as the type or the sender.
 */
const say = (text: string, others?: Partial<KitMessage>): KitMessage => ({
  ...{ messageId: text, participantId: "her", type: "text", seenBy: [], text },
  date: "2024-05-02T10:05:00",
  ...others,
})

const open = (
  messages: KitMessage[],
  { isThread, ...props }: Partial<QelssengerProps> & { isThread?: boolean } = {},
) => {
  // isThread only picks the component. It is taken out of the props first, so it isn't passed on
  // with them.
  const Kit = isThread ? CommunityQelssenger : Qelssenger
  return render(
    <SafeAreaInsetsContext value={EDGES}>
      <Kit userId="me" messages={messages} participantsCollection={participants} {...props} />
    </SafeAreaInsetsContext>,
  )
}

test("a message that can't be drawn, or is of an unknown kind, spoils none of the others", () => {
  // React reports render errors through console.error, so the mock keeps the expected ones out of
  // the test output.
  jest.spyOn(console, "error").mockImplementation(() => {})
  // The cast gets a null media item past the type checker, as bad data would arrive at run time.
  const broken = { media: [null], type: "media" } as unknown as Partial<KitMessage>
  open([say("newest"), say("broken", broken), say("later", { type: "hologram" }), say("oldest")])
  screen.getByText("newest")
  screen.getByText("oldest")
})

test("a message is reached once the list shows it, and the host hears of it, too", () => {
  const ref = createRef<ChatHandle>()
  const onViewableItemsChanged = jest.fn()
  const onVisible = jest.fn()
  open([say("newest"), say("oldest")], { ref, onViewableItemsChanged })
  const list = screen.UNSAFE_getByType(FlatList)
  // Plays the part of the list by reporting these rows as visible. The calls are wrapped in act so
  // that state updates they cause are done before the next check.
  const show = (...items: KitMessage[]) => {
    const viewableItems = items.map(item => ({
      item,
      key: item.messageId,
      index: 0,
      isViewable: true,
    }))
    act(() => list.props.onViewableItemsChanged({ viewableItems, changed: viewableItems }))
  }
  // No row has been reported visible yet, so the callback has to wait for one with this id.
  act(() => ref.current?.scrollToMessage("oldest", onVisible))
  show(say("newest"))
  expect(onVisible).not.toHaveBeenCalled()
  show(say("newest"), say("oldest"))
  // A second report of the same row must not call back again: the callback is used up by the
  // first. The host still hears of all three reports.
  show(say("oldest"))
  expect(onVisible).toHaveBeenCalledTimes(1)
  expect(onViewableItemsChanged).toHaveBeenCalledTimes(3)
  // The last report left this row in view, so the callback comes at once, without a new report.
  act(() => ref.current?.scrollToMessage("oldest", onVisible))
  expect(onVisible).toHaveBeenCalledTimes(2)
})

test("a host's settings reach the list, and replace the kit's texts and components one by one", () => {
  const onEndReached = jest.fn()
  const form = { type: "form", form: { title: "Sleep" } }
  // Only one text and one component are replaced. The locked form therefore still shows the
  // default French sentence, and both forms are still drawn by the kit's own component.
  open([say("open", form), say("done", { ...form, formAnswers: { locked: true } }), say("plain")], {
    onEndReached,
    context: { texts: { formMessage: "Answer" } },
    componentCollection: { text: () => <Text>mine</Text> },
  })
  screen.UNSAFE_getByType(FlatList).props.onEndReached()
  expect(onEndReached).toHaveBeenCalled()
  screen.getByText("Answer")
  screen.getByText("Merci d'avoir répondu à ce questionnaire")
  screen.getByText("mine")
})

test("from six pictures on the fifth counts the others, and tells its own place", () => {
  const onMessagePress = jest.fn()
  // Seven pictures leave two beyond the fifth, 7 - 5 = 2, hence the +2 below. The press then
  // reports 4, the fifth place counted from zero.
  const media = Array.from({ length: 7 }, (_, index) => ({
    ...{ id: String(index), name: "", uri: "u", thumbnail: "t" },
    type: "image" as const,
  }))
  open([say("pictures", { type: "media", media })], { onMessagePress })
  fireEvent.press(screen.getByText("+2"))
  expect(onMessagePress.mock.calls[0].slice(0, 2)).toEqual([
    expect.objectContaining({ messageId: "pictures" }),
    4,
  ])
})

test("a press on a part of a message is one on the whole, which keeps its parts in order", () => {
  const onMessagePress = jest.fn()
  // The two texts are shown joined by a line break although another part stands between them. The
  // quoted sender isn't among the participants, so its name falls back to "system".
  const contents: ChatMessageContent[] = [
    { type: "text", data: { text: "a" } },
    { type: "weeklyTip", data: { lookup: 1 } },
    { type: "text", data: { text: "b" } },
    { type: "image", data: { url: "https://a.example/b.jpg" } },
    { type: "reply", data: { replyTo: say("quoted", { participantId: "gone" }) } },
  ]
  const whole = say("whole", { type: "user-multi-content", contents, status: "failed" })
  open([whole], { isThread: true, onMessagePress })
  screen.getByText("system")
  screen.getByLabelText("Message non envoyé")
  fireEvent.press(screen.getByText("a\nb"))
  // The press landed on the joined text, yet the handler gets the message with its five parts in
  // their first order.
  expect(onMessagePress.mock.calls[0][0]).toMatchObject({ type: "user-multi-content", contents })
})
