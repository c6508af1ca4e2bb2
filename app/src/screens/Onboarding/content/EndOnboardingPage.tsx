import type { PropsWithChildren } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Stack } from "@/design/Stack"
import { useScreenParams } from "@/navigation/useScreenParams"

import { useDisableBackButton } from "../../shared/backButton"

/** Something to read at the end. Whoever gets nothing, or doesn't want to wait for it, goes on. */
export const EndOnboardingPage = ({ title, children }: PropsWithChildren<{ title: string }>) => {
  const { t } = useTranslation()
  const { onNext } = useScreenParams<{ onNext: () => void }>()
  const { top, bottom } = useSafeAreaInsets()
  useDisableBackButton()
  return (
    <Stack.Scroll
      grow
      gap={24}
      padding={24}
      paddingTop={top + 24}
      paddingBottom={bottom + 24}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <NavBar title={title} noIcon />
      {children}
      <Button
        size="lg"
        alignSelf="stretch"
        marginTop="auto"
        label={t("END_ONBOARDING_ADDED_VALUE_ACTION.CONTENT.NEXT")}
        onPress={onNext}
      />
    </Stack.Scroll>
  )
}
