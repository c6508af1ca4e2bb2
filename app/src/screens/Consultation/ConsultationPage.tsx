import type { PropsWithChildren, ReactNode } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { NavBar } from "@/design/bars/NavBar"
import { useMarginBottom } from "@/design/ScreenFrame"
import { Stack } from "@/design/Stack"

import { useStayWhile } from "./useStayWhile"

interface ConsultationPageProps {
  title: string
  /** Stays at the end of the screen, under the thumb. */
  footer?: ReactNode
  /** Nothing leads back while an answer is awaited. */
  isBusy?: boolean
}

export const ConsultationPage = ({
  title,
  footer,
  isBusy = false,
  children,
}: PropsWithChildren<ConsultationPageProps>) => {
  useStayWhile(isBusy)
  const { top } = useSafeAreaInsets()
  const bottom = useMarginBottom()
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
