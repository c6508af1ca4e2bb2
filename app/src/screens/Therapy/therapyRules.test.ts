/*
 * Tests the rules behind the therapy screens without rendering anything: progress, the pages of a
 * chapter, the calendar, the header's offer and the weekly tools. The helpers build a small answer
 * as the server would give it and send it through markDetail and formatTherapyDetails, so the
 * cases check those steps together. Calendar cases stop the clock first, since their results
 * depend on the current time.
 */
import { formatTherapyDetails, markDetail, updateTherapyDetailCache } from "@/api/therapyRecords"
import { addToolAnswer, type TherapyToolEntry } from "@/api/therapyTools"
import { localDate } from "@/domain/dates"

import { splitTimeLeft } from "./dashboard/Countdown"
import { getHeaderState } from "./dashboard/headerState"
import { formatChapterContent, getInitialSessionContentIndex } from "./player/pages"
import { getCurrentSessionIndex, isUnlocked, scheduleSessions } from "./schedule"
import {
  getLastDoneIndex,
  getLastSessionCompleted,
  listUnfinishedChapters,
} from "./sessions/chapterProgress"
import { buildToolLines, getWeekColumns } from "./tools/toolWeeks"

/**
 * Derived from markDetail's parameter, so the fixtures follow the shape of the answer when that
 * changes.
 */
type Answer = Parameters<typeof markDetail>[0]
type Block = Answer["data"]["sessions"][number]["chapters"][number]["content"][number]

jest.mock("@/platform/vendors/crashReporting", () => ({ captureMessage: jest.fn() }))

const FILE = { url: "https://home.example/film.mp4" }
const post = (id: number, isTraining = false): Block => ({
  __component: "therapy-content.post",
  isTraining,
  post: { id, title: `Post ${id}` },
})
const video = (id: number): Block => ({
  __component: "therapy-content.video",
  video: { id, title: `Film ${id}`, video: FILE },
})

/**
 * Wraps the chapters in a single session. The cast is needed because only the fields that matter
 * here are filled in.
 */
const read = (chapters: Block[][], trackers: Answer["data"]["trackers"] = []) => {
  const session = {
    title: "First",
    video: FILE,
    videoCover: FILE,
    chapters: chapters.map((content, place) => ({ title: `Chapter ${place}`, content })),
  }
  const data = { id: 1, slug: "sleep", title: "Sleep", trackers, sessions: [session] }
  return markDetail({ data } as unknown as Answer)
}
const format = (...given: Parameters<typeof read>) =>
  formatTherapyDetails(read(...given)).sessions[0]
const donePost = (id: number) => ({ id, __component: "therapy_tracker_post" })

describe("how far a session is", () => {
  // The columns are name, chapters, trackers, expected progress and expected chapter. One post of
  // three gives 33.3…, hence toBeCloseTo. A finished session points one past its last chapter, so
  // two chapters give 2. A content that links to nothing doesn't count, which makes one done post
  // out of three entries 100.
  test.each([
    ["nothing", [[post(1), post(2), post(3)]], [], 0, 0],
    ["a third", [[post(1), post(2), post(3)]], [donePost(1)], 100 / 3, 0],
    ["all but the second chapter", [[post(1)], [post(2)]], [donePost(1)], 50, 1],
    ["all", [[post(1)], [post(2)]], [donePost(1), donePost(2)], 100, 2],
    ["no content at all", [[], []], [], 100, 2],
    [
      "a film's mark on a post",
      [[post(1)]],
      [{ id: 1, __component: "therapy-tracker.video" }],
      0,
      0,
    ],
    [
      "an unlinked content",
      [[post(1), { __component: "therapy-content.audio" }, null]],
      [donePost(1)],
      100,
      1,
    ],
  ])("%s", (_, chapters, trackers, progress, chapter) => {
    const session = format(chapters, trackers)
    expect(session.progress).toBeCloseTo(progress)
    expect(session.firstUnfinishedChapterIndex).toBe(chapter)
  })

  test("a content that is marked as done shows so in the cached answer", () => {
    // The post and the film share the id 1 on purpose: marking the film must leave the post
    // undone, and marking it twice must keep a single tracker.
    const answer = read([[post(1), video(1)]])
    const marked = updateTherapyDetailCache(answer, { id: 1, type: "video" })
    const [first, second] = formatTherapyDetails(marked!).sessions[0].chapters[0].content
    expect([first.done, second.done, second.video]).toEqual([false, true, FILE])
    expect(updateTherapyDetailCache(marked, { id: 1, type: "video" })?.data.trackers).toHaveLength(
      1,
    )
    expect(updateTherapyDetailCache(undefined, { id: 1, type: "video" })).toBeUndefined()
  })
})

describe("the pages of a chapter", () => {
  const names = (chapters: Block[][], trackers?: Parameters<typeof read>[1]) =>
    formatChapterContent(format(chapters, trackers), 0)?.map(page => [page.type, page.order])

  test("exercises have their introduction, and the end tells whether the session is over", () => {
    const chapter = [post(1), post(2), post(3, true), post(4)]
    // The third content is an exercise, so a page of its own comes before it with the same number.
    // The end bears the number of contents, 4.
    expect(names([chapter])).toEqual([
      ["article", 1],
      ["article", 2],
      ["preActivity", 3],
      ["article", 3],
      ["article", 4],
      ["endChapter", 4],
    ])
    // With the three lessons done and just the exercise open, the end is already that of the
    // session. An empty chapter still has an end page, and a chapter that doesn't exist gives
    // undefined.
    expect(names([chapter], [1, 2, 4].map(donePost))?.at(-1)).toEqual(["endSession", 4])
    expect(names([[], [post(1)]])).toEqual([["endChapter", 0]])
    expect(formatChapterContent(format([chapter]), 7)).toBeUndefined()
    // Turns the place of a content into that of its page. Place 2 lands on the exercise's
    // introduction, which shifts place 3 to page 4; place 4, past the last content, lands on the
    // end page, 5.
    const starts = [0, 2, 3, 4].map(start =>
      getInitialSessionContentIndex(format([chapter]).chapters[0], start),
    )
    expect(starts).toEqual([0, 2, 4, 5])
  })

  test("what was skipped lies before what is done; an exercise moves that only to the last lesson", () => {
    // The last marks, as many as exercises says, belong to exercises.
    const lastDone = (marks: boolean[], exercises = 0) =>
      getLastDoneIndex(
        marks.map((done, place) => ({ done, isTraining: place >= marks.length - exercises })),
      )
    expect(lastDone([true, false, true, false])).toBe(2)
    // The last done place is 2, but with two lessons the limit is 1, so the smaller one is taken.
    expect(lastDone([false, false, true], 1)).toBe(1)
    expect([lastDone([false]), lastDone([]), getLastDoneIndex([{}])]).toEqual([-1, -1, -1])
  })

  test("the guided way leaves out what is done", () => {
    const { chapters } = format(
      [[post(1)], [post(2), post(3)], [post(4)], [post(5)], []],
      [1, 2, 4].map(donePost),
    )
    // Chapter 0 lies before the start, chapter 2 is done and chapter 4 is empty. Chapter 1 stays
    // because one of its two posts is open.
    expect(listUnfinishedChapters(chapters, 1)).toEqual([1, 3])
  })
})

describe("the calendar of a programme", () => {
  // Without this the stopped clock would leak into the tests that follow.
  afterEach(() => jest.useRealTimers())
  const at = (time: string) => jest.useFakeTimers({ now: localDate(time).toDate() })

  // The columns are name, current time and expected index, for a start on 20 March and a session
  // every 7 days. Times are local: the index moves on at midnight, not at 16:30 when the programme
  // was started.
  test.each([
    ["the first day", "2026-03-20T00:00", 0],
    ["the end of the first week", "2026-03-26T23:59", 0],
    ["midnight of the next", "2026-03-27T00:00", 1],
    ["a week with a change of the clocks", "2026-04-03T00:00", 2],
    ["the evening before it starts", "2026-03-19T20:00", 0],
    ["days before it starts", "2026-03-17T20:00", -1],
  ])("%s", (_, now, index) => {
    at(now)
    // Started in the afternoon: the hour doesn't count.
    const start = localDate("2026-03-20T16:30").toISOString()
    expect(getCurrentSessionIndex(start, 7)).toBe(index)
    // With no days between sessions there is no calendar to follow, so there is no current session
    // either.
    expect(getCurrentSessionIndex(start, 0)).toBeNull()
  })

  test("sessions open at midnight, and the header offers what comes next", () => {
    at("2026-03-27T00:01")
    const { sessions } = formatTherapyDetails(read([[post(1)]]))
    const [session] = sessions
    // Copies one session per progress value, so the cases differ only in progress and in the
    // current index.
    const plan = (progress: number[], currentSessionIndex: number | null) =>
      scheduleSessions(
        progress.map(each => ({ ...session, progress: each })),
        { referenceDate: "2026-03-20", currentSessionIndex },
        7,
      )
    const three = plan([100, 40, 0], 1)
    expect(three.map(({ unlockDate }) => unlockDate)).toEqual([
      "2026-03-20",
      "2026-03-27",
      "2026-04-03",
    ])
    // It is one minute past midnight on 27 March: the second session has just opened, the third
    // waits for 3 April.
    expect(three.map(isUnlocked)).toEqual([true, true, false])
    expect(getLastSessionCompleted(plan([100, 0, 100, 0], 1))).toBe(3)

    // Reduces the header state to three values: the progress of the session on offer, the day the
    // next one opens, and whether the programme is over.
    const offer = (progress: number[], current: number | null) => {
      const { open, next, isOver } = getHeaderState(plan(progress, current))
      return [open?.progress, next?.unlockDate, isOver]
    }
    expect(offer([100, 40, 0], 1)).toEqual([40, undefined, false])
    // The current session is complete, so the header waits for the third; with only two sessions,
    // as in the next case, nothing is left and the programme is over.
    expect(offer([100, 100, 0], 1)).toEqual([undefined, "2026-04-03", false])
    expect(offer([100, 100], 1)).toEqual([undefined, undefined, true])
    // Whoever is late begins, goes on and evaluates after the last week, too.
    expect(offer([100, 40, 0], 3)).toEqual([40, undefined, false])
    expect(offer([0, 0], 9)).toEqual([0, undefined, false])
    // A complete last session ends the programme even though the first stopped at 40.
    expect(offer([40, 100], 9)).toEqual([undefined, undefined, true])
    // Before the start, and without a calendar, nothing is offered, but it isn't over.
    expect(offer([0, 0], -1)).toEqual([undefined, undefined, false])
    expect(offer([0], null)).toEqual([undefined, undefined, false])
  })

  test("the time that is left", () => {
    // Two days, five hours and seven minutes make 3187 minutes. The 59 seconds added below must be
    // dropped, not rounded up.
    const minutes = (2 * 24 + 5) * 60 + 7
    expect(splitTimeLeft(minutes * 60_000 + 59_000)).toEqual([2, 5, 7])
    expect(splitTimeLeft(-1)).toBeUndefined()
  })
})

describe("the answers to the daily tools", () => {
  const entry = (id: number, date: string, slug = "night"): TherapyToolEntry => ({
    id,
    date,
    slug,
    value: "good",
  })

  test("stand week by week, with the weeks between, and one a day", () => {
    const tools = ["night", "strength"].map(slug => ({ slug, title: slug }))
    // From Monday 16 March to Sunday 5 April are three weeks, the middle one empty. "strength" has
    // no answers and "other" is no listed tool, so neither gets a line.
    const answers = [
      entry(1, "2026-03-16"),
      entry(2, "2026-04-05"),
      entry(3, "2026-04-05"),
      entry(4, "2026-04-01", "other"),
    ]
    const [line, ...others] = buildToolLines(tools, answers, localDate("2026-04-05T22:00"))
    expect(others).toEqual([])
    expect(line.data.map(({ values }) => values.map(({ id }) => id))).toEqual([[1], [], [2, 3]])
    // Sunday is the last of seven columns. Answers 2 and 3 share that day, and the column shows 2,
    // the earlier in the list.
    expect(getWeekColumns(line.data[2].values).map(day => day?.id)).toEqual([...Array(6), 2])
  })

  test("a changed answer takes the place of the old one", () => {
    const answer = { data: [entry(1, "2026-03-16")] } as Parameters<typeof addToolAnswer>[0]
    const changed = { ...entry(1, "2026-03-16"), value: "bad" as const }
    // The same id replaces the entry, a new id adds one, and without a cached answer there is
    // nothing to change.
    expect(addToolAnswer(answer, changed)?.data).toEqual([changed])
    expect(addToolAnswer(answer, entry(2, "2026-03-17"))?.data).toHaveLength(2)
    expect(addToolAnswer(undefined, changed)).toBeUndefined()
  })
})
