import { useScreenFocus } from "@/api/http/screenFocus"
import { Text, type TextProps } from "@/design/Text"

import { formatSeconds } from "./durations"

interface ChronometerTextProps extends Omit<TextProps, "children"> {
  childId: number
  /** The hook that reads the chronometer and keeps it ticking. */
  useSeconds: (childId: number) => number
}

const RunningTime = ({ childId, useSeconds, ...props }: ChronometerTextProps) => (
  <Text {...props}>{formatSeconds(useSeconds(childId))}</Text>
)

/** The time of a running chronometer. Doesn't tick while another screen covers it. */
export const ChronometerText = ({ childId, useSeconds, ...props }: ChronometerTextProps) => {
  const look = { font: "bodyMdBold", tabularNums: true, ...props } as const
  return useScreenFocus() ? (
    <RunningTime {...look} childId={childId} useSeconds={useSeconds} />
  ) : (
    <Text {...look}>{formatSeconds(0)}</Text>
  )
}
