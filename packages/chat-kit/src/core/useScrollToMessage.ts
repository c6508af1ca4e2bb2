import { type RefObject, useEffect, useMemo, useRef } from "react"
import type { FlatList, FlatListProps } from "react-native"
import type { KitMessage } from "../records.ts"

type ViewableItems = Parameters<NonNullable<FlatListProps<KitMessage>["onViewableItemsChanged"]>>[0]

/**
 * In ms. Rows are only measured once rendered, so the position is looked up again until the target
 * is visible.
 */
const RETRY_MS = 100

/** Scrolls until a message is visible. If it isn't loaded yet, waits for it. */
export const useScrollToMessage = (
  list: RefObject<FlatList<KitMessage> | null>,
  rows: KitMessage[],
) => {
  const latestRows = useRef(rows)
  latestRows.current = rows

  const scroller = useMemo(() => {
    let target: { messageId: string; onVisible?: () => void } | undefined
    let visibleIds: string[] = []
    let height = 0
    let retry: ReturnType<typeof setTimeout> | undefined

    const finishWhenVisible = () => {
      if (!target || !visibleIds.includes(target.messageId)) return false
      const { onVisible } = target
      stop()
      onVisible?.()
      return true
    }

    const scroll = () => {
      clearTimeout(retry)
      if (!target || finishWhenVisible()) return
      const { messageId } = target
      const index = latestRows.current.findIndex(row => row.messageId === messageId)
      if (index < 0) return
      // The next row begins where the target ends, which is to stand in the middle of the list.
      const next = Math.min(index + 1, latestRows.current.length - 1)
      list.current?.scrollToIndex({ index: next, animated: true, viewOffset: height / 2 })
      retry = setTimeout(scroll, RETRY_MS * 4)
    }

    const stop = () => {
      clearTimeout(retry)
      target = undefined
    }

    return {
      scroll,
      stop,
      scrollToMessage: (messageId: string, onVisible?: () => void) => {
        target = { messageId, onVisible }
        scroll()
      },
      setHeight: (value: number) => {
        height = value
      },
      setViewable: ({ viewableItems }: ViewableItems) => {
        visibleIds = viewableItems.map(({ item }) => item.messageId)
        finishWhenVisible()
      },
      /** Scrolls near a target that is too far away to have been measured. */
      approach: ({ index, averageItemLength }: { index: number; averageItemLength: number }) => {
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false })
        clearTimeout(retry)
        retry = setTimeout(scroll, RETRY_MS)
      },
    }
  }, [list])

  // biome-ignore lint/correctness/useExhaustiveDependencies: the target may be among the new rows
  useEffect(scroller.scroll, [rows, scroller])
  useEffect(() => scroller.stop, [scroller])
  return scroller
}
