/*
 * Follows one input field through its life: blank text, the length limit, sending and putting a
 * text back. The steps build on each other, as the field and the mocks keep their state, and fake
 * timers stand in for the wait between two notices.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { createRef } from "react"

import { bootstrapI18n } from "@/translations/i18n"

import { ChatInput, type ChatInputHandle } from "./ChatInput"

beforeAll(() => bootstrapI18n())

/**
 * Readers see one character, though its string length is 8, so a limit that counted string length
 * would fail here.
 */
const FAMILY = "👩‍👩‍👧"

test("a text has room for so many characters, and comes back when it couldn't be sent", () => {
  jest.useFakeTimers()
  const onSendPress = jest.fn()
  const onMaxLength = jest.fn()
  const onChangeText = jest.fn()
  const handle = createRef<ChatInputHandle>()
  render(
    <ChatInput
      ref={handle}
      maxLength={5}
      onSendPress={onSendPress}
      onMaxLength={onMaxLength}
      onChangeText={onChangeText}
    />,
  )
  const field = screen.getByTestId("messageInput")
  const type = (text: string) => fireEvent.changeText(field, text)

  type(" \n")
  expect(screen.queryByTestId("sendMessageButton")).toBeNull()
  // Four characters of five, so no notice yet; the `d` below makes the fifth and brings the first.
  type(`${FAMILY}abc`)
  expect(onMaxLength).not.toHaveBeenCalled()
  type(`${FAMILY}abcd`)
  expect(onMaxLength).toHaveBeenCalledTimes(1)
  // Lets the wait run out, so that the count of one below is due to the unchanged text and not to
  // the debounce.
  act(() => jest.advanceTimersByTime(1_000))
  type(`${FAMILY}abcde`)
  expect(field.props.value).toBe(`${FAMILY}abcd`)
  expect(onMaxLength).toHaveBeenCalledTimes(1)

  type(" a ")
  fireEvent.press(screen.getByTestId("sendMessageButton"))
  expect(onSendPress).toHaveBeenCalledWith(" a ")
  expect(field.props.value).toBe("")
  // Typed after sending, so the text put back has to come before it and be reported as a change.
  type("b")
  act(() => handle.current?.putBack("a"))
  expect(field.props.value).toBe("a\nb")
  expect(onChangeText).toHaveBeenLastCalledWith("a\nb")
})
