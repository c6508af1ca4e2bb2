/*
 * Shows the current child as a tag that opens a bottom sheet with a radio for each child that has
 * a first name. A tap on a radio changes only a draft kept inside the sheet, and the button hands
 * that draft to the caller. The selected child belongs to the caller, so the tag shows another
 * name only once selectedChild changes.
 */
import { useState } from "react"
import type { StyleProp, ViewStyle } from "react-native"
import { Button } from "@/design/Button"
import { hitSlop } from "@/design/IconButton"
import { Radio } from "@/design/inputs/Radio"
import { BottomSheet } from "@/design/overlays/BottomSheet"
import { Stack } from "@/design/Stack"
import { Tag } from "@/design/Tag"
import { Text } from "@/design/Text"
import type { Kid } from "@/domain/user"

type ChildBottomSheetProps = {
  title: string
  ctaLabel: string
  kidList: readonly Kid[]
  selectedKid: Kid
  isVisible: boolean
  onClose: () => void
  onPress: (kid: Kid) => void
}

const ChildBottomSheet = ({
  title,
  ctaLabel,
  kidList,
  selectedKid,
  isVisible,
  onClose,
  onPress,
}: ChildBottomSheetProps) => {
  // The draft. useState reads selectedKid at the first render only, so a later change of that prop
  // does not reach it by itself.
  const [choice, setChoice] = useState(selectedKid)
  return (
    <BottomSheet
      isVisible={isVisible}
      onClose={() => {
        // Closing the sheet without the button changes nothing.
        setChoice(selectedKid)
        onClose()
      }}
    >
      <Stack gap={24} padding={24} paddingTop={0}>
        <Text font="h2" align="center">
          {title}
        </Text>
        <Stack gap={16}>
          {kidList
            .filter(kid => kid.firstName)
            .map(kid => (
              <Radio
                key={kid.id}
                label={kid.firstName}
                value={kid.id === choice.id}
                onChange={() => setChoice(kid)}
              />
            ))}
        </Stack>
        <Button
          size="lg"
          label={ctaLabel}
          onPress={() => {
            // This is the bare prop, not the sheet's own closing handler: that one would put the
            // draft back to selectedKid, which is still the former child here, and the next
            // opening would tick the wrong radio.
            onClose()
            onPress(choice)
          }}
        />
      </Stack>
    </BottomSheet>
  )
}

export type ChildSelectorProps = {
  selectedChild: Kid
  /**
   * With exactly one child the tag is disabled, so the sheet can't be opened.
   */
  childList: readonly Kid[]
  /** Receives the child confirmed in the sheet. */
  onPress: (child: Kid) => void
  title: string
  ctaLabel: string
  style?: StyleProp<ViewStyle>
}

/** Shows the name of the child, and lets the user choose another. */
export const ChildSelector = ({
  selectedChild,
  childList,
  onPress,
  title,
  ctaLabel,
  style,
}: ChildSelectorProps) => {
  // The sheet component stays mounted while this is false, so its draft outlives a closing.
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  return (
    <>
      <Tag
        label={selectedChild.firstName}
        numberOfLines={1}
        leftComponent={{ type: "avatar", picture: selectedChild.image }}
        disabled={childList.length === 1}
        hitSlop={hitSlop.medium}
        onPress={() => setIsSheetOpen(true)}
        // Beside a title, a long name leaves room for it.
        style={[{ maxWidth: 160 }, style]}
      />
      <ChildBottomSheet
        title={title}
        ctaLabel={ctaLabel}
        kidList={childList}
        selectedKid={selectedChild}
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        onPress={onPress}
      />
    </>
  )
}
