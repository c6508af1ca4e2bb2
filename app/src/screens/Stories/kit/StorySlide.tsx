import type { PropsWithChildren, ReactNode } from "react"
import { View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import type { SurfaceColor } from "@/design/colors"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { getGround } from "@/design/legible"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { type AccentName, DEVICE_CONSTANTS } from "@/design/tokens"

import { Story } from "../player/Story"
import { useStoryContext } from "../player/StoryContext"
import { getScaledFont } from "./getScaledFont"
import { StoryButton } from "./StoryButton"

/** Props that every slide gets from its sheet. */
export interface SlideActions {
  /** Closes the sheet. */
  onClose: () => void
  /** Called after closing, with the index of the story whose content is opened. */
  onRedirect: (storyIndex: number) => void
}

type StorySlideProps = PropsWithChildren<
  SlideActions & {
    accent: AccentName
    /** Rendered behind everything else. */
    background?: ReactNode
    /** The label of the button. */
    label: string
    /** Logs the slide's event, then opens its content. */
    onOpen: () => void
    /** Whether the first block extends to the top edge. */
    isTopFilled?: boolean
  }
>

/** The layout of a slide: its blocks, then the button. Swiping up does the same as the button. */
export const StorySlide = ({
  accent,
  background,
  label,
  onOpen,
  isTopFilled = false,
  onClose,
  onRedirect,
  children,
}: StorySlideProps) => {
  const { top, bottom } = useSafeAreaInsets()
  const { activeStoryIndex } = useStoryContext()
  const open = () => {
    onClose()
    onRedirect(activeStoryIndex)
    onOpen()
  }
  return (
    <Story.Item
      accentScope={accent}
      color={getGround(accent) as SurfaceColor}
      overflow="hidden"
      paddingBottom={bottom + 16}
      onSwipeUp={open}
    >
      {background}
      {/* On a low screen, or with large text, its end is hidden by the button. */}
      <Stack
        grow
        overflow="hidden"
        justify="space-between"
        gap={16}
        paddingHorizontal={16}
        paddingTop={isTopFilled ? 0 : top + 24}
      >
        {children}
        <View />
      </Stack>
      <StoryButton label={label} onPress={open} />
    </Story.Item>
  )
}

interface SlideIconProps {
  name: IconName
  /** The width, as a share of the window's. */
  share: number
  /** The share of the drawing that is beyond the edge. */
  left?: number
  right?: number
  /** In points above the lower edge. */
  bottom: number
  rotate?: `${number}deg`
}

/** The large drawing behind a slide. */
export const SlideIcon = ({
  name,
  share,
  left,
  right,
  bottom,
  rotate = "0deg",
}: SlideIconProps) => {
  const size = share * DEVICE_CONSTANTS.WINDOW_WIDTH
  return (
    <Icon
      name={name}
      size={size}
      color="#00000026"
      aria-hidden
      style={{
        position: "absolute",
        bottom,
        ...(left !== undefined && { left: -left * size }),
        ...(right !== undefined && { right: -right * size }),
        transform: [{ rotate }],
      }}
    />
  )
}

/** Tags that tell whom a slide is for, and its subject or date. */
export const SlideTags = ({ children }: PropsWithChildren) => (
  <Stack.Row justify="flex-end" wrap gap={8}>
    {children}
  </Stack.Row>
)

export const SlideTitle = ({ children }: { children: ReactNode }) => (
  <Text
    font="displayBody"
    color="primaryInverse"
    role="heading"
    numberOfLines={3}
    adjustsFontSizeToFit
    minimumFontScale={0.8}
    style={{ fontSize: getScaledFont("displayBody") }}
  >
    {children}
  </Text>
)

interface SlideChipProps extends PropsWithChildren {
  gap?: number
}

/** A white box at the left with a measure. */
export const SlideChip = ({ gap = 8, children }: SlideChipProps) => (
  <Stack.Row
    color="primary"
    radius="md"
    alignSelf="flex-start"
    align="center"
    wrap
    minHeight={32}
    paddingHorizontal={12}
    gap={gap}
    style={{ alignContent: "center" }}
  >
    {children}
  </Stack.Row>
)
