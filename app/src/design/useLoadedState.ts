import { useEffect, useState } from "react"

/** An editable copy of a value, replaced whenever another value arrives. */
export const useLoadedState = <Value>(value: Value) => {
  const [local, setLocal] = useState(value)
  useEffect(() => setLocal(() => value), [value])
  return [local, setLocal] as const
}
