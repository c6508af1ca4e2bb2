import type { PropsWithChildren } from "react"
import type { StyleProp, ViewStyle } from "react-native"

import { Gradient } from "@/design/Gradient"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { DEVICE_CONSTANTS } from "@/design/tokens"

export interface SectionProps {
  /** For the section's own container: a section with nothing to show leaves no gap. */
  style?: StyleProp<ViewStyle>
}

interface HomeSectionProps extends SectionProps {
  title: string
  /** The side on which a warm light shines through from behind. */
  glow?: "left" | "right"
}

const GLOW = 1.5 * DEVICE_CONSTANTS.WINDOW_WIDTH
const BEYOND = -GLOW / 2.25

const Glow = ({ side }: { side: "left" | "right" }) => (
  <Stack.Absolute top={0} left={0} right={0} bottom={0} aria-hidden pointerEvents="none">
    <Gradient.Radial
      accent="mandarin"
      accentScope="mandarin"
      position="absolute"
      width={GLOW}
      height={GLOW}
      style={{ bottom: -GLOW / 2, [side]: BEYOND }}
    >
      <Gradient.Stop offset={0} color="accentTertiary" />
      <Gradient.Stop offset={1} color="secondary" opacity={0} />
    </Gradient.Radial>
  </Stack.Absolute>
)

/** A part of the home under its title. */
export const HomeSection = ({
  title,
  glow,
  style,
  children,
}: PropsWithChildren<HomeSectionProps>) => (
  <Stack gap={16} paddingHorizontal={16} style={style}>
    {glow && <Glow side={glow} />}
    <Text font="h2" role="heading">
      {title}
    </Text>
    {children}
  </Stack>
)
