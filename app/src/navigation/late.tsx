import { type ComponentType, lazy, type ReactNode, Suspense } from "react"

import { firstDraw } from "@/platform/start/firstDraw"

import { loadPatiently } from "./loadPatiently"

/**
 * A part of a screen whose code is loaded by itself, after the app's first screen. Until then
 * `placeholder` is shown, or nothing.
 *
 *   const ChildFeeds = late(async () => (await import("../Feeding/ChildFeeds")).ChildFeeds)
 */
export const late = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder?: ReactNode,
) => {
  const Part = lazy(async () => {
    await firstDraw
    return { default: await loadPatiently(load) }
  })
  return (props: Props) => (
    <Suspense fallback={placeholder}>
      <Part {...props} />
    </Suspense>
  )
}
