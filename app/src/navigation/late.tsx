import { type ComponentType, lazy, Suspense } from "react"

import { firstDraw } from "@/platform/start/firstDraw"

import { loadPatiently } from "./loadPatiently"

/**
 * A part of a screen that brings its own code, once the app's first screen stands. Until then there is
 * nothing in its place.
 *
 *   const ChildFeeds = late(async () => (await import("../Feeding/ChildFeeds")).ChildFeeds)
 */
export const late = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const Part = lazy(async () => {
    await firstDraw
    return { default: await loadPatiently(load) }
  })
  return (props: Props) => (
    <Suspense>
      <Part {...props} />
    </Suspense>
  )
}
