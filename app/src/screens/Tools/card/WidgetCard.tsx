/*
 * Draws the frame of a card: a header with the title and one button, and a body for the children.
 * The width is worked out from the screen and the text scale, mainly to choose a title font that
 * fits on one line. Card and title share the same press handler, but just the title is offered to
 * screen readers.
 */
import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { IconButton, type IconButtonProps } from "@/design/IconButton"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { fitFont } from "@/design/titleFont"
import { DEVICE_CONSTANTS, NARROW_TEXT_SCALE } from "@/design/tokens"
import { useTextScale } from "@/platform/device/textSize"

/** The spoken name of the button that adds an entry. */
export const useAddLabel = () => useTranslation().t("TOOLS.HOME.ACTIONS.ADD")

/**
 * Used both for the layout of the header and for the title's width, so the two stay in step.
 */
const GAP = 8
const BUTTON_SIZE = 32

interface WidgetCardProps {
  title?: string
  iconButton: IconButtonProps
  /** Dismisses an example; the button replaces the one that adds an entry. */
  onDismiss?: () => void
  /** Opens the tool. */
  onPress?: () => void
  isLoading?: boolean
  /** Shares its line with another card, unless texts are large. */
  isHalf?: boolean
  testID?: string
  children: ReactNode
}

/** The frame of a tool's card on the tools tab. */
export const WidgetCard = ({
  title,
  iconButton,
  onDismiss,
  onPress,
  isLoading,
  isHalf,
  testID,
  children,
}: WidgetCardProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "TOOLS.HOME.ACTIONS" })
  // With larger texts a half card takes the full line. The computed width and the flex basis both
  // depend on this flag and must change together.
  const hasRoom = useTextScale() <= NARROW_TEXT_SCALE
  const padding = isHalf ? 12 : 16
  // Two halves and the gap of 16 between cards fill the same room as one full card: on a screen
  // 390 wide, 2 × 171 + 16 = 358.
  const width =
    isHalf && hasRoom
      ? (DEVICE_CONSTANTS.SCREEN_WIDTH - 48) / 2
      : DEVICE_CONSTANTS.SCREEN_WIDTH - 32
  // What padding, gap and button leave for the title: a half card 171 wide keeps 171 - 24 - 8 - 32
  // = 107.
  const titleWidth = width - 2 * padding - GAP - BUTTON_SIZE
  // An example gets the close button in place of the caller's, so nothing of `iconButton` is used
  // then. Otherwise the title is added to the spoken label, which tells the buttons of several
  // cards apart.
  const button: IconButtonProps = onDismiss
    ? {
        name: "close",
        variant: "subtle",
        testID: "dismiss-button",
        "aria-label": t("DISMISS", { tool: title }),
        onPress: onDismiss,
      }
    : { ...iconButton, "aria-label": `${iconButton["aria-label"]}: ${title}` }
  return (
    <Card
      testID={testID}
      onPress={onPress}
      // Its title is the button that screen readers and the keyboard reach.
      accessible={false}
      tabIndex={-1}
      accessibilityRole="none"
      style={{ flexGrow: 1, flexBasis: isHalf && hasRoom ? "45%" : "100%" }}
    >
      <Stack.Row
        align="center"
        gap={GAP}
        paddingVertical={16}
        paddingHorizontal={padding}
        borderBottomWidth={1}
        borderColor="background"
        overflow="hidden"
      >
        {isLoading ? (
          <Stack grow overflow="hidden">
            <PlaceholderLine width={500} height={24} />
          </Stack>
        ) : (
          <Pressable feedback="none" hitSlop={12} onPress={onPress} grow style={{ minWidth: 0 }}>
            <Text
              font={fitFont(title ?? "", titleWidth, "h3", "h4", "bodyMdBold", "bodySmBold")}
              numberOfLines={1}
            >
              {title}
            </Text>
          </Pressable>
        )}
        <IconButton {...button} isLoading={isLoading || button.isLoading} />
      </Stack.Row>
      <Stack padding={16} gap={16} style={{ flexGrow: 1 }}>
        {children}
      </Stack>
    </Card>
  )
}
