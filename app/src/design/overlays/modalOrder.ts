import { createContext, useContext, useEffect, useLayoutEffect, useState } from "react"

/** Time that a window needs to go away before the next one may open. */
const CLOSING_MS = 300

type SetCanMount = (canMount: boolean) => void

/** The top-level modals whose owners want them shown; the newest comes last and has the screen. */
const requests: SetCanMount[] = []
let shown: SetCanMount | undefined
let closing: ReturnType<typeof setTimeout> | undefined

const waitForClosing = () => {
  shown = undefined
  clearTimeout(closing)
  closing = setTimeout(() => {
    closing = undefined
    settle()
  }, CLOSING_MS)
}

const settle = () => {
  const newest = requests.at(-1)
  if (closing || newest === shown) return
  shown?.(false)
  if (shown && requests.includes(shown)) {
    waitForClosing()
  } else {
    shown = newest
    newest?.(true)
  }
}

const request = (modal: SetCanMount) => {
  requests.push(modal)
  // A suspended tree that comes back runs no other effect than the one that calls this.
  queueMicrotask(settle)
}

const withdraw = (modal: SetCanMount) => {
  const index = requests.indexOf(modal)
  if (index >= 0) requests.splice(index, 1)
}

const WithinModal = createContext(false)
export const WithinModalProvider = WithinModal.Provider
export const useWithinModal = () => useContext(WithinModal)

/**
 * Lets one top-level modal be on screen at a time. Layout effects note what all modals of an
 * update ask for, the effects after them decide, so that the order in the tree doesn't count.
 */
export const useIsVisible = (isVisible: boolean): { canMount: boolean } => {
  const isNested = useWithinModal()
  const [canMount, setCanMount] = useState(false)

  useLayoutEffect(
    () => () => {
      withdraw(setCanMount)
      if (shown === setCanMount) waitForClosing()
    },
    [],
  )
  useLayoutEffect(() => {
    if (!isVisible || isNested) return
    request(setCanMount)
    return () => withdraw(setCanMount)
  }, [isVisible, isNested])
  // biome-ignore lint/correctness/useExhaustiveDependencies: decides again when the wish changes
  useEffect(settle, [isVisible, isNested])

  return { canMount: isNested ? isVisible : canMount }
}
