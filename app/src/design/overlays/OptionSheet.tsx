/*
 * Lays out a bottom sheet with a heading above a column of rows to choose from. Callers pass the
 * rows as children, built with `OptionSheet.Item`. Picking a row runs only that row's `onPress`,
 * so a caller who wants the sheet gone must change `isVisible` there.
 */
import type { PropsWithChildren } from "react"

import { Icon, type IconName } from "../Icon/Icon"
import { IconButton } from "../IconButton"
import { Pressable } from "../Pressable"
import { Stack } from "../Stack"
import { Text } from "../Text"
import { useDebouncedPress } from "../useDebouncedPress"
import { BottomSheet } from "./BottomSheet"

type OptionSheetProps = PropsWithChildren<{
  title: string
  isVisible: boolean
  onClose: () => void
}>

/** A sheet with several options to choose from. */
export const OptionSheet = ({ title, isVisible, onClose, children }: OptionSheetProps) => (
  <BottomSheet isVisible={isVisible} onClose={onClose}>
    <Stack gap={24} padding={24} paddingTop={0}>
      <Text font="h2" role="heading">
        {title}
      </Text>
      <Stack gap={8}>{children}</Stack>
    </Stack>
  </BottomSheet>
)

interface OptionProps {
  icon: IconName
  label: string
  onPress: () => void
}

/**
 * The whole row is the button and the inner `IconButton` gets no handler. A second tap within 400
 * ms is dropped by `useDebouncedPress`.
 */
const Option = ({ icon, label, onPress }: OptionProps) => (
  <Pressable
    feedback="opacity"
    aria-label={label}
    onPress={useDebouncedPress(onPress)}
    direction="row"
    align="center"
    gap={16}
    minHeight={44}
  >
    <IconButton name={icon} variant="subtle" />
    <Text font="bodyMdBold" grow>
      {label}
    </Text>
    <Icon name="chevron_right" />
  </Pressable>
)

OptionSheet.Item = Option
