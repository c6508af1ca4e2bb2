import {
  type ComponentType,
  type ReactNode,
  Suspense,
  startTransition,
  useEffect,
  useState,
} from "react"

import { firstDraw } from "@/platform/start/firstDraw"

import { loadPatiently } from "./loadPatiently"

const createCode = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const code = {
    Part: undefined as ComponentType<Props> | undefined,
    prepare: async () => {
      await firstDraw
      code.Part ??= await loadPatiently(load)
    },
  }
  return code
}

interface LatePartProps<Props extends object> {
  code: ReturnType<typeof createCode<Props>>
  placeholder: ReactNode
  props: Props
}

// Not with `lazy`: React shows what that has loaded every 300 ms only, one part after the other.
const LatePart = <Props extends object>({ code, placeholder, props }: LatePartProps<Props>) => {
  const [end, setEnd] = useState<{ failure?: unknown }>()
  useEffect(() => {
    const tell = (result: { failure?: unknown }) => startTransition(() => setEnd(result))
    if (!code.Part)
      code.prepare().then(
        () => tell({}),
        failure => tell({ failure }),
      )
  }, [code])

  if (code.Part)
    return (
      <Suspense fallback={placeholder}>
        <code.Part {...props} />
      </Suspense>
    )
  if (end) throw end.failure
  return placeholder
}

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
  const code = createCode(load)
  return (props: Props) => <LatePart code={code} placeholder={placeholder} props={props} />
}
