/*
 * Shows a dialog: a card with an optional band, texts that scroll, and a tip and buttons that stay
 * in place below them. It keeps no state of its own. `onClose` merely tells the owner, who has to
 * turn `isVisible` off, and the buttons do no more than their own `onPress`.
 */
import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { useTextScale } from "@/platform/device/textSize"
import { Button, type ButtonProps } from "../Button"
import { Card } from "../Card"
import { Pictogram, type PictogramProps } from "../Pictogram/Pictogram"
import { Stack } from "../Stack"
import { Text } from "../Text"
import { titleFont } from "../titleFont"
import { DEVICE_CONSTANTS } from "../tokens"
import { Modal, type ModalProps } from "./Modal"

export type AlertModalProps = Pick<ModalProps, "isVisible" | "onClose" | "onDismiss" | "testID"> & {
  /** Caption of the band across the top. */
  alertType?: string
  /**
   * Any `size` in it is overruled, as 40 is set after these props are spread.
   */
  pictogram?: PictogramProps
  /**
   * A finished element, not a component to be instantiated, despite the name. It stands between
   * the pictogram and the title.
   */
  IllustrationComponent?: ReactNode
  title: string
  /**
   * A string is wrapped in a centred text. Anything else is drawn as it is and must bring its own
   * text elements.
   */
  description?: ReactNode
  /**
   * Stands outside the scrolling part, so it stays in view with the buttons however long the
   * description is.
   */
  tip?: string
  primaryAction?: ButtonProps
  secondaryAction?: ButtonProps
  /** Side by side instead of stacked. */
  inlineActions?: boolean
}

type ActionsProps = Pick<AlertModalProps, "primaryAction" | "secondaryAction" | "inlineActions">

/** With larger system text, two labels side by side don't fit any more. */
const LARGEST_INLINE_TEXT = 1.2

/**
 * The primary button comes first in the tree: on top when stacked and, because the row is
 * reversed, at the end of the row when side by side. A text scale of exactly 1.2 still allows the
 * row, 1.3 stacks the buttons.
 */
const Actions = ({ primaryAction, secondaryAction, inlineActions }: ActionsProps) => {
  const textScale = useTextScale()
  const isInline = inlineActions && textScale <= LARGEST_INLINE_TEXT
  // Equal shares of the row for both buttons. The action's own props are spread later, so a
  // `style` among them replaces this one and gives up the equal width.
  const place: ButtonProps = { alignSelf: "stretch", style: isInline && { flex: 1 } }
  return (
    <Stack
      direction={isInline ? "row-reverse" : "column"}
      alignSelf="stretch"
      justify="center"
      gap={8}
    >
      {primaryAction && <Button {...place} {...primaryAction} />}
      {secondaryAction && <Button variant="ghost" {...place} {...secondaryAction} />}
    </Stack>
  )
}

/**
 * The rest, `actions`, goes on to `Actions`, so a newly added prop must be taken out by name here
 * or it ends up there. While hidden, the dialog is removed from the tree altogether, and with it
 * any state inside the description or illustration. On a screen 390 wide the card takes 326, which
 * leaves 32 on either side.
 */
export const AlertModal = ({
  isVisible,
  onClose,
  onDismiss,
  testID,
  alertType,
  pictogram,
  IllustrationComponent,
  title,
  description,
  tip,
  inlineActions = true,
  ...actions
}: AlertModalProps) =>
  isVisible ? (
    <Modal
      isVisible
      withBackdrop
      animationType="fade"
      onClose={onClose}
      onDismiss={onDismiss}
      testID={testID}
    >
      <Card
        marginVertical="auto"
        alignSelf="center"
        width={DEVICE_CONSTANTS.SCREEN_WIDTH - 64}
        maxHeight={DEVICE_CONSTANTS.SCREEN_HEIGHT - 80}
      >
        {alertType ? (
          <Stack color="subtle" align="center" paddingVertical={8} paddingHorizontal={24}>
            <Text font="h4">{alertType}</Text>
          </Stack>
        ) : null}
        <Stack padding={24} gap={24} style={styles.body}>
          {/* A text too long for the screen must not push the buttons off it. */}
          <Stack.Scroll align="center" gap={16} style={styles.texts}>
            {pictogram && <Pictogram {...pictogram} size={40} />}
            {IllustrationComponent}
            {title ? (
              <Text font={titleFont(title)} align="center" role="heading" style={styles.title}>
                {title}
              </Text>
            ) : null}
            {description && typeof description === "string" ? (
              <Text align="center">{description}</Text>
            ) : (
              description
            )}
          </Stack.Scroll>
          {(tip || actions.primaryAction || actions.secondaryAction) && (
            <Stack align="center" gap={16}>
              {tip ? (
                <Text font="bodySm" color="secondary" align="center">
                  {tip}
                </Text>
              ) : null}
              <Actions {...actions} inlineActions={inlineActions} />
            </Stack>
          )}
        </Stack>
      </Card>
    </Modal>
  ) : null

/**
 * `body` may shrink to the card's greatest height, and the scrolling texts give way in it. Without
 * growth they are no taller than their content, so a short message makes a small card.
 */
const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  texts: { flexGrow: 0 },
  title: { alignSelf: "stretch" },
})
