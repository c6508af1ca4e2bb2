/*
 * Tests the seek bar and the end of a video without playing one. The mocked hook keeps the
 * listeners that the player hands over; tell calls them as the platform would, and slide acts as
 * the finger on the bar. The tests then check the shown time and the calls that reached
 * mockControl.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { Text } from "react-native"
import { Provider } from "react-redux"
import type { VideoListeners } from "@/platform/media/playedVideo.types"
import { store } from "@/store/store"
import { hasLanded } from "./usePlayback"
import { VideoPlayer } from "./VideoPlayer"

/**
 * Jest moves jest.mock above the imports and lets its factories use outside variables only when
 * their names begin with mock.
 */
const mockControl = {
  play: jest.fn(),
  pause: jest.fn(),
  seek: jest.fn(),
  getTime: jest.fn(() => 0),
}
let mockListeners: VideoListeners
jest.mock("@/platform/media/playedVideo", () => ({
  usePlayedVideo: (_source: unknown, listeners: VideoListeners) => {
    // Replaced at each render, so tell reaches the listeners of the latest one.
    mockListeners = listeners
    return { control: mockControl, view: undefined }
  },
  PlayedVideoView: () => null,
}))
jest.mock("react-i18next", () => ({ useTranslation: () => ({ t: (key: string) => key }) }))
jest.mock("../audio/audioPlayer", () => ({ audioPlayer: { pause: jest.fn() } }))

beforeEach(() => {
  jest.useFakeTimers()
  // Clears the recorded calls but keeps return values, so one set with mockReturnValue lasts into
  // later tests.
  jest.clearAllMocks()
})
afterEach(() => jest.useRealTimers())

const tell = (report: (listeners: VideoListeners) => void) => act(() => report(mockListeners))
const slide = (step: "onSlidingStart" | "onValueChange" | "onSlidingComplete", value?: number) =>
  fireEvent(screen.getByTestId("videoSeekBar"), step, value)

const open = (duration?: number) => {
  render(
    <Provider store={store}>
      <VideoPlayer videoUri="https://a.example/v" EndComponent={() => <Text>Next</Text>} />
    </Provider>,
  )
  if (duration) tell(({ onLoad }) => onLoad(duration))
}

// The range is uneven: half a second before the target is accepted, and one and a half after it.
test.each([
  [29.4, false],
  [29.5, true],
  [31.5, true],
  [31.6, false],
])("sent to 30 s, a player at %d s has landed: %p", (time, expected) => {
  expect(hasLanded(30, time)).toBe(expected)
})

test("after a seek the bar waits for the player, but never for long", () => {
  open(100)
  const seekTo = (share: number) => {
    slide("onSlidingStart")
    slide("onValueChange", share)
    slide("onSlidingComplete", share)
  }
  // Half of 100 s is 50. The report of 3 is still the old position, so the bar stays at 0:50; 51
  // is near enough to count as landed and is followed.
  seekTo(0.5)
  expect(mockControl.seek).toHaveBeenLastCalledWith(50)
  tell(({ onTime }) => onTime(3))
  screen.getByText(/^0:50/)
  tell(({ onTime }) => onTime(51))
  screen.getByText(/^0:51/)

  // 24 is too far from 20 to count as landed, so it is shown only because onSeeked has ended the
  // wait.
  seekTo(0.2)
  tell(({ onSeeked }) => onSeeked())
  tell(({ onTime }) => onTime(24))
  screen.getByText(/^0:24/)

  // A share above 1 is held to the length, 100. Neither a landing nor onSeeked follows here, so it
  // is the 2000 ms that end the wait and let 90 through as 1:30.
  seekTo(1.02)
  expect(mockControl.seek).toHaveBeenLastCalledWith(100)
  act(() => jest.advanceTimersByTime(2000))
  tell(({ onTime }) => onTime(90))
  screen.getByText(/^1:30/)
})

test("before the length is known nothing is sought, and the bar doesn't wait", () => {
  open()
  slide("onSlidingStart")
  // A share can't be turned into seconds without a length. The later report of 3 appears at once,
  // which shows that no wait was left behind.
  slide("onSlidingComplete", 0.5)
  expect(mockControl.seek).not.toHaveBeenCalled()
  tell(({ onLoad }) => onLoad(100))
  tell(({ onTime }) => onTime(3))
  screen.getByText(/^0:03/)
})

test("a video that is over begins anew", () => {
  open(100)
  expect(screen.queryByText("Next")).toBeNull()
  // Half a second before the end already counts as over.
  tell(({ onTime }) => onTime(99.5))
  screen.getByText("Next")
  // The mocked clock doesn't follow the reports and would still say 0.
  mockControl.getTime.mockReturnValue(99.5)
  fireEvent.press(screen.getByTestId("playVideo"))
  expect(mockControl.seek).toHaveBeenCalledWith(0)
  expect(mockControl.play).toHaveBeenCalled()
})
