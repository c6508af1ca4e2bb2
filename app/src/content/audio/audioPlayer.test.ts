/*
 * Tests the audio player together with the real store, while the sound, the saving of progress and
 * the tokens are mocked. A test starts a track, sets the position the sound reports, fires the
 * sound's events by hand and then checks what was loaded, sought, saved or stored. The player and
 * the store live as long as the module, so each test begins by stopping what the last one left.
 */
import { saveTrackProgress } from "@/api/content/viewedContent"
import type { SoundEvents } from "@/platform/media/sound.types"
import { rehydrate } from "@/store/persistence"
import type { AudioTrack } from "@/store/slices/audioPlayer"
import { AuthCreators } from "@/store/slices/auth"
import { TrackDescriptionModalCreators } from "@/store/slices/modal"
import { store } from "@/store/store"

import { audioPlayer, getAudioProgress } from "./audioPlayer"
import { playEpisode, trackDuration } from "./masterclassQueue"

/**
 * The names begin with "mock" because jest moves `jest.mock` calls to the top and lets their
 * factories use only outside variables named like that.
 */
const mockSound = {
  load: jest.fn(),
  play: jest.fn(),
  pause: jest.fn(),
  seek: jest.fn(),
  unload: jest.fn(),
  progress: { position: 0, duration: 0 },
  // Looks the object up at each call, so a test can replace `progress` as a whole.
  getProgress: () => mockSound.progress,
}
let mockEvents: SoundEvents
jest.mock("@/platform/media/sound", () => ({
  // Keeps the handlers the player passes in, which lets the tests act as the system's sound.
  openSound: (events: SoundEvents) => {
    mockEvents = events
    return mockSound
  },
}))
jest.mock("@/api/content/viewedContent", () => ({ saveTrackProgress: jest.fn() }))
jest.mock("@/api/http/queryClient", () => ({ getQueryClient: () => "client" }))
jest.mock("@/api/session/tokens", () => ({
  getCachedToken: () => undefined,
  getValidTokens: async () => ({}),
}))

/**
 * Leaves out the first argument of each call and keeps the progress.
 */
const saved = () => jest.mocked(saveTrackProgress).mock.calls.map(([, progress]) => progress)
/**
 * One entry per load: title, starting position, and whether it plays at once.
 */
const loaded = () =>
  mockSound.load.mock.calls.map(([{ title }, { position, isPlaying }]) => [
    title,
    position,
    isPlaying,
  ])
const state = () => store.getState().audioPlayer

/**
 * Ids and order count from 1, so id 2 in `SLEEP` is "two", and id 1 exists in both masterclasses.
 */
const masterclass = (id: number, titles: string[]) => ({
  id,
  title: "Sleep",
  masterclass_expert: undefined,
  tracks: titles.map((title, at) => ({
    id: at + 1,
    order: at + 1,
    title,
    audio: { url: `https://x.example/${title}.mp3` },
    resources: [],
  })),
})
const SLEEP = masterclass(7, ["one", "two", "three"])
const BIRTH = masterclass(8, ["waves"])
const ARTICLE: AudioTrack = { url: "https://x.example/article.mp3", title: "article" }

/**
 * Moving on to another episode waits for a promise; advancing by 0 ms lets it settle without
 * moving the clock.
 */
const tokensAreThere = () => jest.advanceTimersByTimeAsync(0)

/**
 * The clock and the position move before the event is fired, so the player sees the new second
 * when it handles it. It changes the `progress` object in place, so a test sets that first.
 */
const playFor = (seconds: number) => {
  for (let second = 0; second < seconds; second++) {
    jest.advanceTimersByTime(1000)
    mockSound.progress.position += 1
    mockEvents.onProgress()
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  // Stopping comes before the mocks are cleared, because it can itself save progress and unload
  // the sound, and those calls must not count in the next test.
  audioPlayer.stop()
  jest.clearAllMocks()
  mockSound.progress = { position: 0, duration: 0 }
})

test("what plays already goes on; anything else takes its place", () => {
  playEpisode(SLEEP, { id: 3 }, 40)
  expect(loaded()).toEqual([["three", 40, true]])
  // Neither the same episode with another starting place nor an id that isn't in the masterclass
  // causes a load, so the count stays at one.
  playEpisode(SLEEP, { id: 3 }, 90)
  playEpisode(SLEEP, { id: 9 })
  expect(loaded()).toHaveLength(1)

  // Episodes of two masterclasses can share an id.
  playEpisode(BIRTH, { id: 1 })
  playEpisode(SLEEP, { id: 1 })
  audioPlayer.play(ARTICLE)
  // Playing the paused article again resumes it: "article" appears once among the loads.
  audioPlayer.pause()
  audioPlayer.play(ARTICLE)
  expect(loaded().slice(1)).toEqual([
    ["waves", 0, true],
    ["one", 0, true],
    ["article", 0, true],
  ])
  expect(state().status).toBe("playing")
})

test("progress is kept every fifteen seconds, and what was heard to its end counts as heard", async () => {
  playEpisode(SLEEP, { id: 2 }, 85.4)
  mockSound.progress = { position: 85.4, duration: 120 }
  // From 85.4, fifteen seconds lead to 100.4, saved as 100. Thirty lead to 115.4 of 120, which
  // already counts as completed and is saved with 0 elapsed. The 31st second saves nothing.
  playFor(31)
  const progress = { track: 2, discard: false }
  expect(saved()).toEqual([
    { ...progress, elapsed: 100, completed: false },
    { ...progress, elapsed: 0, completed: true },
  ])
  mockEvents.onEnd()
  expect(saved()).toHaveLength(3)
  expect(saved()[2]).toEqual({ ...progress, elapsed: 0, completed: true })
  await tokensAreThere()
  expect(loaded()[1]).toEqual(["three", 0, true])

  mockSound.progress = { position: 0, duration: 60 }
  // The end of the last episode leads back to the first one, loaded but paused.
  mockEvents.onEnd()
  expect(loaded()[2]).toEqual(["one", 0, false])
  expect(state()).toMatchObject({ index: 0, position: 0, status: "paused" })

  // Articles have no progress to save, neither while playing nor at their end.
  jest.mocked(saveTrackProgress).mockClear()
  audioPlayer.play(ARTICLE)
  playFor(40)
  mockEvents.onEnd()
  expect(saved()).toEqual([])
  audioPlayer.toggle()
  expect(state().status).toBe("playing")
})

test("the place is kept when the player is closed or plays something else", () => {
  const heard = (track: number, elapsed: number) => ({
    track,
    elapsed,
    discard: false,
    completed: false,
  })
  // Both ways of leaving an episode save at once, without waiting for the fifteen seconds: 8 when
  // the article takes over, 11 at the stop.
  playEpisode(SLEEP, { id: 1 })
  mockSound.progress = { position: 8, duration: 60 }
  audioPlayer.play(ARTICLE)
  playEpisode(SLEEP, { id: 2 })
  mockSound.progress = { position: 11, duration: 60 }
  audioPlayer.stop()
  expect(saved()).toEqual([heard(1, 8), heard(2, 11)])
})

test("a lost network and a restart keep the place", () => {
  playEpisode(SLEEP, { id: 1 })
  mockSound.progress = { position: 20, duration: 60 }
  mockEvents.onFailure(new Error("offline"))
  expect(state()).toMatchObject({ position: 20, status: "failed" })
  // After a failure, toggling loads the track afresh from the stored position.
  audioPlayer.toggle()
  expect(loaded()[1]).toEqual(["one", 20, true])

  // The stored position moves in larger steps than the sound: at 26 the store holds 25. Restoring
  // also turns "playing" into "paused", so a restart doesn't begin to play by itself.
  playFor(6)
  store.dispatch(rehydrate({ audioPlayer: state() }))
  expect(state()).toMatchObject({ position: 25, status: "paused" })
})

test("places stay within the recording, and the system's jump leads on to the next one", async () => {
  playEpisode(SLEEP, { id: 1 })
  mockSound.progress = { position: 4, duration: 60 }
  mockEvents.onJump(-1)
  audioPlayer.seek(70)
  // A jump back from 4 stops at 0, and a seek to 70 in a recording of 60 ends at 59, one second
  // before the end.
  expect(mockSound.seek.mock.calls).toEqual([[0], [59]])
  // A jump is fifteen seconds, so from 50 it would pass the end at 60 and leads to the next
  // episode instead.
  mockSound.progress = { position: 50, duration: 60 }
  mockEvents.onJump(1)
  await tokensAreThere()
  expect(loaded()[1]).toEqual(["two", 0, true])
  expect(saved()).toEqual([])
})

test("a jump while the recording loads keeps the place", () => {
  playEpisode(SLEEP, { id: 1 }, 400)
  // A duration of 0 means that the length isn't known yet. There is then no upper limit: 400 goes
  // back to 385, and 410 is passed on unchanged rather than being cut or taken for the end.
  mockSound.progress = { position: 400, duration: 0 }
  mockEvents.onJump(-1)
  audioPlayer.seek(410)
  expect(mockSound.seek.mock.calls).toEqual([[385], [410]])
  expect(loaded()).toHaveLength(1)
})

test("closing the player and signing out leave nothing behind", () => {
  store.dispatch(AuthCreators.setIsLogged({ isLogged: true }))
  playEpisode(SLEEP, { id: 1 })
  store.dispatch(TrackDescriptionModalCreators.show())
  // Signing out alone has to stop the sound, empty the queue and close the sheet; the test never
  // calls `stop` after it.
  store.dispatch(AuthCreators.setIsLogged({ isLogged: false }))
  expect(mockSound.unload).toHaveBeenCalled()
  expect(state().tracks).toEqual([])
  expect(store.getState().modal.music.isVisible).toBe(false)
  expect(getAudioProgress()).toEqual({ position: 0, duration: 0 })
})

// A positive `durationSec` wins over the text, while 0 falls back to it: "20 min" gives 20 * 60 =
// 1200. With neither, the length is 0.
test.each([
  [{ duration: "1h 05 min" }, 3900],
  [{ duration: "45s" }, 45],
  [{ duration: "20 min", durationSec: 0 }, 1200],
  [{ duration: "20 min", durationSec: 1190 }, 1190],
  [{}, 0],
])("the length of %j is %i seconds", (episode, seconds) => {
  expect(trackDuration(episode)).toBe(seconds)
})
