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

/** What every slide is given by its sheet. */
export interface SlideActions {
  /** Closes the sheet. */
  onClose: () => void
  /** Called with the story from which the user goes on, once the sheet is closed. */
  onRedirect: (storyIndex: number) => void
}

type StorySlideProps = PropsWithChildren<
  SlideActions & {
    accent: AccentName
    /** Stands behind everything. */
    background?: ReactNode
    /** Of the button. */
    label: string
    /** Sends the slide's own event, then opens its content. */
    onOpen: () => void
    /** The first block reaches the upper edge. */
    isTopFilled?: boolean
  }
>

/** A slide's frame: its blocks from top to bottom, then the button. A swipe up does what the button does. */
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
      {/* On a low screen, or with large letters, its end gives way to the button. */}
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
  /** Of the window's width. */
  share: number
  /** How much of the drawing lies beyond the edge. */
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

/** For whom a slide is, and what or when. */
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

/** A measure in a white box at the left. */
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
