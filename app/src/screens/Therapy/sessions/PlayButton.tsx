/*
 * Draws a play sign as an icon in two nested circles, in one of two sizes, without a press handler
 * of its own.
 */
import { Icon } from "@/design/Icon/Icon"
import { Stack } from "@/design/Stack"

/**
 * The outer circle shows as a ring around the inner one: 8 wide for md, 4 for sm.
 */
const SIZES = {
  md: { outer: 64, inner: 48, icon: 32 },
  sm: { outer: 40, inner: 32, icon: 24 },
}

/** The sign of a film; the card around it takes the press. */
export const PlayButton = ({ size = "md" }: { size?: keyof typeof SIZES }) => {
  const { outer, inner, icon } = SIZES[size]
  return (
    <Stack
      width={outer}
      height={outer}
      radius="round"
      color="subtleInverse"
      align="center"
      justify="center"
    >
      <Stack
        width={inner}
        height={inner}
        radius="round"
        color="primary"
        align="center"
        justify="center"
      >
        <Icon name="play_arrow_fill" size={icon} />
      </Stack>
    </Stack>
  )
}
