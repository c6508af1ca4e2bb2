import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { BackButton } from "@/design/bars/BackButton"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { useRedirection } from "@/navigation/useRedirection"

interface TrackerRedirectionProps {
  /** The history that the next screen needs has been loaded, or couldn't be. */
  isReady: boolean
  /** Replaces this screen by the next one. */
  redirect: () => void
}

/** Waits for a history, then opens the screen that adds to it in its own place. */
export const TrackerRedirection = ({ isReady, redirect }: TrackerRedirectionProps) => {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  useRedirection(isReady, redirect)

  return (
    <Stack style={{ flex: 1 }} paddingTop={top + 16} paddingHorizontal={16}>
      <BackButton />
      <Stack style={{ flex: 1 }} align="center" justify="center" gap={24}>
        <Loader size="lg" />
        <Text align="center">{t("JOURNALING.REDIRECTION_LOADER")}</Text>
      </Stack>
    </Stack>
  )
}
