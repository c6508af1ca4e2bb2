/**
 * Each open window has an entry of its own in the browser's history, which says how many there are
 * above the page's. One that has closed by itself leaves its entry: the page that comes next takes it,
 * and the back button passes over it.
 */
const closers: (() => void)[] = []

/** Longer than a window takes to close. */
const REFUSAL_MS = 800

const countEntries = (): number => history.state?.windows ?? 0

const pushState = history.pushState.bind(history)
const replaceState = history.replaceState.bind(history)
const go = history.go.bind(history)

/** How many there were before the user went back. */
let known = 0
/** The navigation goes back by itself. */
let isLed = false

const addEntry = () => {
  if (countEntries() >= closers.length) return
  pushState({ ...history.state, windows: closers.length }, "")
  known = closers.length
}

const onPopState = () => {
  const isBack = countEntries() < known
  known = countEntries()
  if (isLed || !isBack) {
    isLed = false
    return
  }
  if (!closers.length) return go(-1)
  closers.at(-1)?.()
  // It may ask something instead of closing.
  setTimeout(addEntry, REFUSAL_MS)
}

/** The navigation knows nothing of the windows' entries. */
const guideNavigation = () => {
  history.pushState = (state, ...place) => {
    if (countEntries()) replaceState(state, ...place)
    else pushState(state, ...place)
    known = 0
  }
  history.replaceState = (state, ...place) =>
    replaceState({ ...state, windows: countEntries() }, ...place)
  history.go = (steps = 0) => {
    isLed = steps < 0
    go(steps < 0 ? steps - countEntries() : steps)
  }
  // The navigation has heard it before, and has found the page where it was.
  window.addEventListener("popstate", onPopState)
}

let isGuided = false

/** The back button closes the window first. */
export const enterWindow = (close: () => void) => {
  if (!isGuided) guideNavigation()
  isGuided = true
  const own = () => close()
  closers.push(own)
  addEntry()
  return () => void closers.splice(closers.indexOf(own), 1)
}

/** Returns a function that gives the focus back, unless something else has it by then. */
export const rememberFocus = () => {
  const focused = document.activeElement
  return () =>
    void setTimeout(() => {
      const isLost = !document.activeElement || document.activeElement === document.body
      if (isLost && focused instanceof HTMLElement) focused.focus({ preventScroll: true })
    })
}
