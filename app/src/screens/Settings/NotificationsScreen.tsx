/*
 * Shows whether notifications are permitted and offers a button to ask for the permission. The
 * hook reads the permission on each focus of the screen and again after a request, and the screen
 * passes its result to the status badge. One loading flag covers both reading and requesting: it
 * replaces the badge with a loader and puts the button in its loading state.
 */
import { useFocusEffect } from "@react-navigation/native"
import { useCallback, useState } from "react"
import { useTranslation } from "react-i18next"

import { logPressActivateNotification } from "@/analytics/accountEvents"
import { Button } from "@/design/Button"
import { NavBar } from "@/design/bars/NavBar"
import { Icon } from "@/design/Icon/Icon"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { hasNotificationPermission, requestNotificationPermissions } from "@/navigation/push"
import { captureException } from "@/platform/vendors/crashReporting"

const usePermission = () => {
  const [isGranted, setIsGranted] = useState(false)
  // Starts as true so that the badge doesn't claim a refusal before the first read has finished.
  const [isLoading, setIsLoading] = useState(true)

  const read = useCallback(async () => {
    setIsLoading(true)
    // A failed read is reported and keeps the last known answer; as the rejection is handled here,
    // the line that ends the loading still runs.
    await hasNotificationPermission().then(setIsGranted, captureException)
    setIsLoading(false)
  }, [])
  useFocusEffect(
    useCallback(() => {
      // The braces make the effect return nothing, since useFocusEffect takes a returned value for
      // a cleanup function.
      void read()
    }, [read]),
  )

  const request = async () => {
    void logPressActivateNotification()
    setIsLoading(true)
    await requestNotificationPermissions({ openSettings: true }).catch(captureException)
    // The permission is read again instead of relying on the request's result, and also after a
    // failed request.
    await read()
  }

  return { isGranted, isLoading, request }
}

const Status = ({ isGranted }: { isGranted: boolean }) => {
  const { t } = useTranslation("translation", { keyPrefix: "SETTINGS.NOTIFICATIONS" })
  return (
    <Stack
      color={isGranted ? "primaryInverse" : "subtle"}
      radius="round"
      paddingHorizontal={12}
      paddingVertical={4}
    >
      <Text font="bodySmBold" color={isGranted ? "primaryInverse" : "primary"}>
        {t(isGranted ? "PERMISSION_GRANTED" : "PERMISSION_DENIED")}
      </Text>
    </Stack>
  )
}

const NotificationsScreen = () => {
  const { t } = useTranslation("translation", { keyPrefix: "SETTINGS.NOTIFICATIONS" })
  const { isGranted, isLoading, request } = usePermission()
  return (
    <KeyboardAvoidingSafeScrollView style={{ flex: 1, padding: 24, gap: 32 }}>
      <NavBar title={t("TITLE")} />
      <Stack grow gap={16}>
        <Stack.Row align="center" gap={8} minHeight={32}>
          <Icon name="notifications_fill" />
          <Text font="bodyMdBold" grow>
            {t("SUBTITLE")}
          </Text>
          {isLoading ? <Loader /> : <Status isGranted={isGranted} />}
        </Stack.Row>
        <Text font="bodySm" color="secondary">
          {t("EXPLANATIONS")}
        </Text>
      </Stack>
      <Button
        size="lg"
        alignSelf="stretch"
        label={t("REFRESH_NOTIFICATIONS")}
        isLoading={isLoading}
        onPress={request}
      />
    </KeyboardAvoidingSafeScrollView>
  )
}

export default NotificationsScreen
