import type { ReactNode } from "react"
import { useTranslation } from "react-i18next"

import { Card } from "@/design/Card"
import { IconButton, type IconButtonProps } from "@/design/IconButton"
import { PlaceholderLine } from "@/design/PlaceholderLine"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { NARROW_TEXT_SCALE } from "@/design/tokens"
import { useTextScale } from "@/platform/device/textSize"

/** For the button that adds to a tool. */
export const useAddLabel = () => useTranslation().t("TOOLS.HOME.ACTIONS.ADD")

interface WidgetCardProps {
  title?: string
  iconButton: IconButtonProps
  /** Closes an example, in place of the other button. */
  onDismiss?: () => void
  /** Opens the tool. */
  onPress?: () => void
  isLoading?: boolean
  /** Shares its line with another card, unless texts are large. */
  isHalf?: boolean
  testID?: string
  children: ReactNode
}

/** The frame of a tool on the tools tab. */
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
  const hasRoom = useTextScale() <= NARROW_TEXT_SCALE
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
        gap={8}
        padding={16}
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
            <Text font="h3" numberOfLines={1}>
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
