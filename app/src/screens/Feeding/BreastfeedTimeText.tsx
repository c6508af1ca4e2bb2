import { useScreenFocus } from "@/api/screenFocus"
import { Text, type TextProps } from "@/design/Text"
import { formatSeconds } from "@/trackers/durations"
import { useBreastfeedTimer } from "@/trackers/useBreastfeedTimer"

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
