/*
 * Lays out a full-screen page with a coloured band and large icon on top, a back button floating
 * over it, and a scroll area for the children below. The top inset makes the band taller and moves
 * the button down by the same amount, so both clear the status bar. An optional footer comes last
 * in the scroll area.
 */
import type { PropsWithChildren, ReactNode } from "react"
import { StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { BackButton } from "@/design/bars/BackButton"
import { Icon, type IconName } from "@/design/Icon/Icon"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"
import { borderRadius } from "@/design/tokens"

/**
 * Also the height of the band without the top inset. With an inset of 47 the band is 247 high, and
 * the icon, held at its lower edge, stays below the inset.
 */
const ICON_SIZE = 200

interface IllustratedPageProps {
  icon: IconName
  /**
   * Scrolls with the children. Its auto top margin pushes it to the bottom when the content is
   * shorter than the screen, which works only because the content container grows to fill.
   */
  footer?: ReactNode
}

/** Explains something, under a coloured band with a drawing. */
export const IllustratedPage = ({
  icon,
  footer,
  children,
}: PropsWithChildren<IllustratedPageProps>) => {
  const { top } = useSafeAreaInsets()
  const bottom = useMarginBottom()
  return (
    <Stack style={{ flex: 1 }}>
      <Stack
        color="accentTertiary"
        accent="lilac"
        align="center"
        justify="flex-end"
        overflow="hidden"
        height={ICON_SIZE + top}
        style={styles.band}
      >
        <Icon name={icon} size={ICON_SIZE} color="accentPrimary" accent="lilac" />
      </Stack>
      <Stack.Absolute top={top + 16} left={16}>
        <BackButton variant="secondary" />
      </Stack.Absolute>
      <Stack.Scroll
        showsVerticalScrollIndicator={false}
        gap={24}
        padding={16}
        paddingTop={24}
        paddingBottom={bottom + 16}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1 }}
      >
        {children}
        {footer && <Stack style={{ marginTop: "auto" }}>{footer}</Stack>}
      </Stack.Scroll>
    </Stack>
  )
}

const styles = StyleSheet.create({
  band: { borderBottomLeftRadius: borderRadius.xl, borderBottomRightRadius: borderRadius.xl },
})
