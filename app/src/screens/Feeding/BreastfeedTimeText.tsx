import type { TextProps } from "@/design/Text"
import { ChronometerText } from "@/trackers/chronometers/ChronometerText"
import { useBreastfeedTimer } from "@/trackers/chronometers/useBreastfeedTimer"

const useSeconds = (childId: number) => {
  const { left, right } = useBreastfeedTimer(childId).seconds
  return left + right
}

/** The time of a feed in progress, both sides together. */
export const BreastfeedTimeText = (props: Omit<TextProps, "children"> & { childId: number }) => (
  <ChronometerText {...props} useSeconds={useSeconds} />
)
