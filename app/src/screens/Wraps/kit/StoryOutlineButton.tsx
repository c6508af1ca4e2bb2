/*
 * Provides an outlined button in two forms that share one look. `StoryOutlineButton` wraps the
 * look in a `StoryPressable`, while `StoryOutlineButton.Dummy` is the look alone and handles no
 * press of its own.
 */
import { Stack, type StackProps } from "@/design/Stack"

import { StoryPressable } from "../../Stories/kit/StoryPressable"
import { TextScale } from "./TextScale"

/**
 * 19 is below the limit of 40 in `TextScale`, so this text grows with the phone's text size.
 */
const TEXT = { font: "bodyXl", maxFontSize: 19 } as const

const ARROW = "→"

interface DummyProps extends StackProps {
  label: string
  /** The width for the label, in points. */
  labelWidth?: number
  /**
   * Adds the arrow and moves it and the label to opposite ends; otherwise the label is centred.
   */
  withChevron?: boolean
}

/** Looks like a button, but a tap only continues to the next slide. */
const StoryOutlineButtonDummy = ({
  label,
  labelWidth,
  withChevron = false,
  ...props
}: DummyProps) => (
  <Stack.Row
    minHeight={44}
    minWidth={160}
    align="center"
    justify={withChevron ? "space-between" : "center"}
    gap={12}
    paddingLeft={16}
    paddingRight={withChevron ? 12 : 16}
    paddingVertical={4}
    radius="round"
    borderWidth={1.2}
    borderColor="primaryInverse"
    {...props}
  >
    <TextScale {...TEXT} width={labelWidth}>
      {label}
    </TextScale>
    {withChevron && (
      <TextScale {...TEXT} aria-hidden>
        {ARROW}
      </TextScale>
    )}
  </Stack.Row>
)

interface StoryOutlineButtonProps extends DummyProps {
  onPress: () => void
}

/**
 * `onPress` is taken out here so that only the pressable gets it, not the row inside.
 */
export const StoryOutlineButton = ({ onPress, ...props }: StoryOutlineButtonProps) => (
  <StoryPressable label={props.label} onPress={onPress}>
    <StoryOutlineButtonDummy {...props} />
  </StoryPressable>
)

StoryOutlineButton.Dummy = StoryOutlineButtonDummy
