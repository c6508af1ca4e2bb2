import { useState } from "react"

import { logViewStory } from "@/analytics/contentEvents"

/** Counts the stories that were seen, and logs their number once when the user leaves. */
export const useLogStories = (slideTotal: number, log = logViewStory) => {
  const [seen] = useState(() => new Set<number>())
  return {
    addStoryToSeenIndices: (index: number) => void seen.add(index),
    flushSeenIndices: () => {
      if (!seen.size) return
      void log({ uniqueSlidesSeen: seen.size, slideTotal })
      seen.clear()
    },
  }
}
