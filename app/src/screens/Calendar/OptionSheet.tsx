/*
 * Lays out a titled bottom sheet whose children are rows to press, each with an icon, a label and
 * a chevron. Visibility and closing pass straight through to `BottomSheet`; a row merely calls its
 * own `onPress`, so the caller has to close the sheet.
 */
import type { ReactNode } from "react"

import { Icon, type IconName } from "@/design/Icon/Icon"
import { BottomSheet, type BottomSheetProps } from "@/design/overlays/BottomSheet"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

type OptionSheetProps = Pick<BottomSheetProps, "isVisible" | "onClose"> & {
  title: string
  children: ReactNode
}

/**
 * `Object.assign` below adds `Item` to this very function, so `OptionSheet` and `Sheet` are the
 * same component.
 */
const Sheet = ({ title, children, ...sheet }: OptionSheetProps) => (
  <BottomSheet {...sheet}>
    <Stack gap={16} padding={24} paddingTop={0}>
      <Text font="h2" role="heading">
        {title}
      </Text>
      <Stack gap={8}>{children}</Stack>
    </Stack>
  </BottomSheet>
)

interface ItemProps {
  icon: IconName
  label: string
  onPress: () => void
}

const Item = ({ icon, label, onPress }: ItemProps) => (
  <Pressable
    feedback="opacity"
    onPress={onPress}
    direction="row"
    align="center"
    gap={12}
    minHeight={48}
  >
    <Stack width={32} height={32} radius="round" color="subtle" align="center" justify="center">
      <Icon name={icon} />
    </Stack>
    <Text font="bodyMdBold" grow>
      {label}
    </Text>
    <Icon name="chevron_right" />
  </Pressable>
)

/** Asks what the user wants to do next. */
export const OptionSheet = Object.assign(Sheet, { Item })
