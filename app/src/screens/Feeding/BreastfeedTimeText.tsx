import { useScreenFocus } from "@/api/http/screenFocus"
import { Text, type TextProps } from "@/design/Text"
import { formatSeconds } from "@/trackers/chronometers/durations"
import { useBreastfeedTimer } from "@/trackers/chronometers/useBreastfeedTimer"

type BreastfeedTimeTextProps = Omit<TextProps, "children"> & { childId: number }

const RunningTime = ({ childId, ...props }: BreastfeedTimeTextProps) => {
  const { left, right } = useBreastfeedTimer(childId).seconds
  return <Text {...props}>{formatSeconds(left + right)}</Text>
}

/** The time of a feed in progress. Behind another screen nothing ticks. */
export const BreastfeedTimeText = (props: BreastfeedTimeTextProps) => {
  const look = { font: "bodyMdBold", tabularNums: true, ...props } as const
  return useScreenFocus() ? <RunningTime {...look} /> : <Text {...look}>{formatSeconds(0)}</Text>
}
