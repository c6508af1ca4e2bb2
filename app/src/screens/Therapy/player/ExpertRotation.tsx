/*
 * Shows the experts of a recording in turn, as a picture and as a line of text. Both components
 * take their index from the same timer hook but run it separately, so they stay in step only with
 * equal counts and durations. A change of expert changes the id given to the exchange around it.
 */
import { useEffect, useState } from "react"

import type { Expert } from "@/api/therapyRecords"
import { Exchange } from "@/design/Exchange"
import { Image } from "@/design/Image"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

const PERIOD = 8000

/** Which of them is shown: the first one for two periods, each other for one. */
const useRotation = (count: number, duration: number) => {
  const [index, setIndex] = useState(0)
  useEffect(() => {
    // Begins again with the first one when the count or the duration changes, as the old index may
    // lie beyond a shorter list.
    setIndex(0)
    // With one expert there is nothing to turn, and with none the remainder below would be NaN.
    if (count < 2) return
    // Starting before the first makes the first tick show index 0 again. With three experts and
    // 8000 ms the index is 0 until 16 s, then 1, 2 at 24 s, and 0 again at 32 s.
    let turn = -1
    const timer = setInterval(() => {
      turn = (turn + 1) % count
      setIndex(turn)
    }, duration)
    return () => clearInterval(timer)
  }, [count, duration])
  return index
}

interface RotationProps {
  experts: readonly Expert[]
  /** In ms, how long each is shown. */
  duration?: number
}

/**
 * Upper limit for the picture, whatever size is asked for: the screen's width less 32 on either
 * side.
 */
const LARGEST = DEVICE_CONSTANTS.SCREEN_WIDTH - 64

/** Who speaks, one after the other. */
export const ExpertsThumbnailsComponent = ({
  experts,
  duration = PERIOD,
  size = LARGEST,
}: RotationProps & { size?: number }) => {
  // Undefined for an empty list, or briefly after the list has become shorter; the coloured square
  // then stands without a picture.
  const expert = experts[useRotation(experts.length, duration)]
  const side = Math.min(size, LARGEST)
  return (
    <Stack
      width={side}
      height={side}
      radius="md"
      overflow="hidden"
      accent="lilac"
      color="accentSecondary"
    >
      {expert?.picture?.url ? (
        <Exchange id={String(expert.id ?? expert.name)} fromX={side}>
          <Image source={expert.picture} size={side} contentFit="cover" />
        </Exchange>
      ) : null}
    </Stack>
  )
}

export const ExpertsLabelsComponent = ({ experts, duration = PERIOD }: RotationProps) => {
  const expert = experts[useRotation(experts.length, duration)]
  if (!expert) return null
  return (
    <Stack overflow="hidden" alignSelf="stretch">
      <Exchange id={String(expert.id ?? expert.name)} fromY={24}>
        <Text color="accentPrimary" align="center">
          {expert.title ? `${expert.name} (${expert.title})` : expert.name}
        </Text>
      </Exchange>
    </Stack>
  )
}
