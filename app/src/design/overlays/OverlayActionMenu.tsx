/*
 * Draws a "more" button and, anchored to it, a card of actions that fades in and out. The caller
 * owns `menuVisible`: the button only reports its press. A `MenuAction` runs its own handler and
 * doesn't close the menu, so that handler has to do it where it is wanted.
 */
import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native"

import type { ContentColor } from "../colors"
import { Fade } from "../Fade"
import { Icon, type IconName } from "../Icon/Icon"
import { IconButton, type IconButtonProps } from "../IconButton"
import { Loader } from "../Loader"
import { Pressable } from "../Pressable"
import { Stack } from "../Stack"
import { Text } from "../Text"

type OverlayActionMenuProps = PropsWithChildren<{
  menuVisible: boolean
  /**
   * In points. The menu hangs from the anchor's right edge, so a larger width reaches further to
   * the left.
   */
  menuWidth: number
  /** Opens and closes the menu. */
  onPress: () => void
  variant?: IconButtonProps["variant"]
  style?: StyleProp<ViewStyle>
}>

/** A button with a small menu that opens below it. */
export const OverlayActionMenu = ({
  menuVisible,
  menuWidth,
  onPress,
  variant = "ghost",
  style,
  children,
}: OverlayActionMenuProps) => {
  const { t } = useTranslation()
  return (
    <Stack style={[styles.anchor, style]}>
      <IconButton
        name="more_vert"
        variant={variant}
        onPress={onPress}
        aria-label={t("COMMON.SEE.MORE")}
        aria-expanded={menuVisible}
      />
      <Fade isVisible={menuVisible} duration={100} style={[styles.menu, { width: menuWidth }]}>
        <Stack color="primary" radius="xl" borderWidth={1} borderColor="subtle" overflow="hidden">
          {children}
        </Stack>
      </Fade>
    </Stack>
  )
}

export interface MenuActionProps {
  iconName: IconName
  label: string
  onPress: () => void
  color?: ContentColor
  disabled?: boolean
  /**
   * Swaps the icon for a loader and blocks presses, but leaves the row at full opacity: only
   * `disabled` dims it.
   */
  isLoading?: boolean
}

/** One line of the menu. */
export const MenuAction = ({
  iconName,
  label,
  onPress,
  color = "primary",
  disabled = false,
  isLoading = false,
}: MenuActionProps) => (
  <Pressable
    role="menuitem"
    onPress={onPress}
    disabled={disabled || isLoading}
    direction="row"
    align="center"
    gap={8}
    padding={12}
    minHeight={44}
    style={disabled && styles.disabled}
  >
    {isLoading ? <Loader color={color} /> : <Icon name={iconName} color={color} />}
    <Text color={color}>{label}</Text>
  </Pressable>
)

/**
 * `anchor` raises the button and its menu above siblings that are drawn later. `menu` is absolute,
 * so opening it moves nothing else.
 */
const styles = StyleSheet.create({
  anchor: { zIndex: 1 },
  menu: { position: "absolute", top: 48, right: 0 },
  disabled: { opacity: 0.5 },
})
