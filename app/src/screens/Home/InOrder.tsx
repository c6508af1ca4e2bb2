import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from "react"

/** In ms: what takes longer no longer holds up the rest. */
const PATIENCE = 3000

type Report = (change: 1 | -1) => void
const PendingContext = createContext<Report | undefined>(undefined)

/** Stands for what is still being read, without taking room: what follows it comes afterwards. */
export const Pending = () => {
  const report = useContext(PendingContext)
  useLayoutEffect(() => {
    report?.(1)
    return () => report?.(-1)
  }, [report])
  return null
}

interface StepProps {
  children: ReactNode
  /** Told once everything in it has been read. */
  onSettled: () => void
}

const Step = ({ children, onSettled }: StepProps) => {
  const [count, setCount] = useState(0)
  const report: Report = useCallback(change => setCount(before => before + change), [])
  const latest = useRef(onSettled)
  latest.current = onSettled
  const isPending = count > 0
  useEffect(() => {
    // The first count arrives together with this effect.
    const timer = setTimeout(() => latest.current(), isPending ? PATIENCE : 0)
    return () => clearTimeout(timer)
  }, [isPending])
  return <PendingContext value={report}>{children}</PendingContext>
}

/** Adds one after the other at the end, so that none moves what stands there already. */
export const InOrder = ({ children }: { children: readonly ReactNode[] }) => {
  const [settled, setSettled] = useState(0)
  return children.slice(0, settled + 1).map((child, place) => (
    <Step
      // biome-ignore lint/suspicious/noArrayIndexKey: they keep their places
      key={place}
      onSettled={() => setSettled(before => Math.max(before, place + 1))}
    >
      {child}
    </Step>
  ))
}
