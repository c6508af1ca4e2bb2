import { type Context, type PropsWithChildren, useContext, useEffect, useState } from "react"

import { AfterFirstDraw } from "@/platform/start/AfterFirstDraw"

interface SourceProps<Value> {
  /** A hook that keeps its value while nothing changes. */
  useValue: () => Value
  onChange: (value: Value) => void
}

const Source = <Value,>({ useValue, onChange }: SourceProps<Value>) => {
  const value = useValue()
  useEffect(() => onChange(value), [value, onChange])
  return null
}

type LateProviderProps<Value> = PropsWithChildren<
  Pick<SourceProps<Value>, "useValue"> & { context: Context<Value> }
>

/**
 * Hands the answers of some queries to every screen below. They begin once the first screen stands,
 * which is drawn with the context's own value.
 */
export const LateProvider = <Value,>({
  context: ValueContext,
  useValue,
  children,
}: LateProviderProps<Value>) => {
  const initial = useContext(ValueContext)
  const [value, setValue] = useState(() => initial)
  return (
    <ValueContext value={value}>
      {children}
      <AfterFirstDraw>
        <Source useValue={useValue} onChange={setValue} />
      </AfterFirstDraw>
    </ValueContext>
  )
}
