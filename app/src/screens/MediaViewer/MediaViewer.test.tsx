/*
 * Tests the viewer with the real store and header, while saving, the video player and translations
 * are mocked, so texts are found by their keys. Pages are changed by calling the list's
 * viewability handler, which sets the current medium in the store just as a swipe would. The
 * limits of a moved picture are tested apart, as plain numbers.
 */
import type { KitMediaItem } from "@qel/chat-kit"
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native"
import { Provider } from "react-redux"
import { mayTakePictures, savePicture } from "@/platform/media/savePicture"
import { store } from "@/store/store"
import { MediaViewer } from "./MediaViewer"
import { limitMove } from "./usePinchToZoom"

jest.mock("@/platform/media/savePicture", () => ({
  mayTakePictures: jest.fn(),
  savePicture: jest.fn(),
}))
jest.mock("@/content/video/VideoPlayer", () => ({ VideoPlayer: () => null }))
jest.mock("react-i18next", () => ({ useTranslation: () => ({ t: (key: string) => key }) }))

// For all tests, as windows wait for one another, and messages are shown for a while.
jest.useFakeTimers()

const item = (id: string, type: KitMediaItem["type"]) => ({
  ...{ id, type, name: "" },
  ...{ uri: `https://a.example/${id}`, thumbnail: "" },
})
const media = [item("picture", "image"), item("video", "video")]

const open = async () => {
  render(
    <Provider store={store}>
      <MediaViewer
        isVisible
        message={{ media, participantId: "her", date: "2024-05-02T10:05:00" }}
        participants={{ her: { participantId: "her", name: "Sophie" } }}
        onClose={() => {}}
      />
    </Provider>,
  )
  // One window gives way to the next.
  await screen.findByTestId("mediaPages")
  // The header takes the current medium from the store, and this report puts the picture there.
  // Without it the tests couldn't count on finding the picture's menu.
  show(0)
}
const show = (page: number) => {
  const viewableItems = [{ item: media[page] }]
  act(() => screen.getByTestId("mediaPages").props.onViewableItemsChanged({ viewableItems }))
}

test("only a picture can be saved", async () => {
  await open()
  screen.getByText("Sophie")
  screen.getByText("10:05")
  screen.getByLabelText("COMMON.SEE.MORE")
  show(1)
  expect(screen.queryByLabelText("COMMON.SEE.MORE")).toBeNull()
})

test.each([
  ["is saved", true, undefined, "CHAT.DOWNLOAD"],
  ["can't be fetched", true, new Error("404"), "GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR"],
  ["may not be saved", false, undefined, "GLOBAL.PERMISSION_STORAGE_MODAL.MESSAGE"],
])("a picture that %s", async (_case, isAllowed, failure, text) => {
  jest.mocked(mayTakePictures).mockResolvedValue(isAllowed)
  // Replaced in every case, so that a failure from the previous one doesn't carry over.
  jest.mocked(savePicture).mockImplementation(async () => {
    if (failure) throw failure
  })
  await open()
  fireEvent.press(screen.getByLabelText("COMMON.SEE.MORE"))
  fireEvent.press(screen.getByText("CHAT.IMAGE_VIEWER.ACTIONS.DOWNLOAD"))
  await waitFor(() => screen.getByText(text))
})

// A size of 780 in a frame of 390 leaves (780 - 390) / 2 = 195 to either side, so 100 stays and
// -500 becomes -195. A size of 300 would leave -45, which counts as 0 and keeps the picture in the
// middle.
test.each([
  ["smaller than its frame", 100, 300, 390, 0],
  ["larger, within its edges", 100, 780, 390, 100],
  ["larger, beyond an edge", -500, 780, 390, -195],
])("a moved picture that is %s", (_case, move, size, frame, expected) => {
  expect(limitMove(move, size, frame)).toBeCloseTo(expected)
})
