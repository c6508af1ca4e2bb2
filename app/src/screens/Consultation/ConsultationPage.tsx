/*
 * Lays out a consultation screen as a scrolling column with the nav bar and the children, plus an
 * optional footer outside the scroll. `isBusy` both blocks going back and sets the nav bar to
 * loading.
 */
import type { PropsWithChildren, ReactNode } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"

import { useDisableBackWhile } from "./useDisableBackWhile"

interface ConsultationPageProps {
  title: string
  /** Stays at the bottom of the screen. */
  footer?: ReactNode
  /** Disables going back while a request is running. */
  isBusy?: boolean
}

export const ConsultationPage = ({
  title,
  footer,
  isBusy = false,
  children,
}: PropsWithChildren<ConsultationPageProps>) => {
  useDisableBackWhile(isBusy)
  const { top } = useSafeAreaInsets()
  const bottom = useMarginBottom()
  // Only the lowest part takes the bottom margin. With a margin of 34, the scroll view ends in 50
  // when there is no footer; with one, it ends in 16 and the footer takes the 50.
  return (
    <Stack style={{ flex: 1 }}>
      <Stack.Scroll
        showsVerticalScrollIndicator={false}
        padding={16}
        paddingTop={top + 16}
        paddingBottom={footer ? 16 : bottom + 16}
        gap={24}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1 }}
      >
        <NavBar title={title} isLoading={isBusy} />
        {children}
      </Stack.Scroll>
      {footer && (
        <Stack gap={12} padding={16} paddingBottom={bottom + 16}>
          {footer}
        </Stack>
      )}
    </Stack>
  )
}
