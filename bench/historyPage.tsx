/**
 * Runs in a browser page: reads, writes and groups a child's feeds like the feeding screens,
 * without rendering them.
 */
import { QueryClientProvider } from "@tanstack/react-query"
import { useEffect, useMemo } from "react"
import { AppRegistry } from "react-native"
import { Provider } from "react-redux"
import { useChildFeedList, useCreateFeed, useEditFeed } from "@/api/childFeeding"
import type { Kid } from "@/domain/user"
import { feedTracker } from "@/screens/Feeding/feedTracker"
import { store } from "@/store/store"
import { getCalendarData } from "@/trackers/home/calendarMarks"
import { getHistoryData } from "@/trackers/home/entryDays"
import { setBaseURL } from "../app/src/api/http/mainClient"
import { getQueryClient } from "../app/src/api/http/queryClient"
import { auth } from "../app/src/api/session/auth"
import { setBearers } from "../app/src/api/session/bearers"
import { TOKENS_QUERY_KEYS } from "../app/src/api/session/tokens"
import { BuildEnv } from "../app/src/platform/start/buildEnv"

const useDiary = (child: Kid) => {
  const list = useChildFeedList(child)
  return {
    list,
    days: useMemo(() => getHistoryData(list.data, feedTracker), [list.data]),
    marks: useMemo(() => getCalendarData(list.data, feedTracker.getMark), [list.data]),
    create: useCreateFeed().mutate,
    edit: useEditFeed().mutate,
  }
}

type Diary = ReturnType<typeof useDiary>

/**
 * Links React with the measuring code: `Screen` stores its latest state here after each render,
 * and the actions and checks below read it.
 */
let diary: Diary | undefined
let onDraw = () => {}

const Screen = ({ child }: { child: Kid }) => {
  const current = useDiary(child)
  // Has no dependency list, so it runs after every render. `diary` must be set before `onDraw`,
  // whose check reads it.
  useEffect(() => {
    diary = current
    onDraw()
  })
  return null
}

/** In ms, from an action until its result has arrived. */
const time = (act: () => void, isDone: (diary: Diary) => boolean) =>
  new Promise<number>(resolve => {
    const start = performance.now()
    // Set before the action, so that no render is missed. There is one `onDraw`, so measurements
    // must run one after another. The check runs only on a render: without one that meets it, the
    // promise stays open.
    onDraw = () => {
      if (diary && isDone(diary)) resolve(performance.now() - start)
    }
    act()
  })

type Account = Parameters<typeof auth.login>[0]

/**
 * The address must be set before the login. The tokens then go both to the bearers and into the
 * query cache.
 */
const signIn = async (account: Account) => {
  setBaseURL(BuildEnv.API_URL)
  const { data } = await auth.login(account)
  setBearers(data.tokens?.jwt)
  getQueryClient(store).setQueryData(TOKENS_QUERY_KEYS, { data: data.tokens })
  return data.appUser?.kids ?? []
}

const open = (child: Kid) => {
  AppRegistry.registerComponent("history", () => () => (
    <Provider store={store}>
      <QueryClientProvider client={getQueryClient(store)}>
        <Screen child={child} />
      </QueryClientProvider>
    </Provider>
  ))
  // Covers mounting as well as the first successful load.
  return time(
    () => AppRegistry.runApplication("history", { rootTag: document.body }),
    ({ list }) => list.isSuccess,
  )
}

const add = (childId: number) => {
  // Taken before the action, as the new feed shows by a longer list.
  const count = diary?.list.data.length ?? 0
  const bottle = { childId, type: "BOTTLE", bottleMilliliter: 90, motherMilk: false } as const
  return time(
    () => diary?.create({ ...bottle, date: new Date().toISOString() }),
    ({ list }) => list.data.length > count,
  )
}

const editMiddle = () => {
  const feeds = diary?.list.data ?? []
  const { id } = feeds[feeds.length >> 1]
  // The time makes each comment unique; a repeated one would already be in the list and end the
  // next measurement too early.
  const comment = `Edited at ${performance.now()}`
  return time(
    () => diary?.edit({ id, comment }),
    ({ list }) => list.data.some(feed => feed.comment === comment),
  )
}

/** The time for each week, which is what the app asks for at once. */
const pageToEnd = async () => {
  const total = await time(
    () => diary?.list.handleDisplayEarlier(0),
    ({ list }) => !list.hasNextPage,
  )
  // The first page came with `open`, so it doesn't count: 261 pages divide the time by 260.
  return total / ((diary?.list.pageParams.length ?? 0) - 1)
}

const median = (times: number[]) => times.sort((one, other) => one - other)[times.length >> 1]

/**
 * Runs one after another, each on the list the previous one left. Of 15 times the eighth is the
 * median.
 */
const repeat = async (measure: () => Promise<number>) => {
  const times: number[] = []
  while (times.length < 15) times.push(await measure())
  return median(times)
}

const measureHistory = async (account: Account, firstName: string) => {
  const child = (await signIn(account)).find(one => one.firstName === firstName)
  if (!child) throw new Error(`${account.email} has no child called ${firstName}`)
  // Must come first: until `Screen` has rendered, `diary` is undefined and the other steps have
  // nothing to act on.
  const opening = await open(child)
  const paging = await pageToEnd()
  // Measured with the whole history loaded, when changes are slowest.
  return {
    opening,
    adding: await repeat(() => add(child.id)),
    editing: await repeat(editMiddle),
    paging,
  }
}

/** Milliseconds. */
export type HistoryFigures = Awaited<ReturnType<typeof measureHistory>>

// Names inside a module script aren't global, so the function is put on `window` for
// `bench/history.ts` to call by name.
Object.assign(window, { measureHistory })
