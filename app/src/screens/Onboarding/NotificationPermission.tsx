/*
 * Asks for the permission to notify and calls onNext when that is settled, whatever the answer. On
 * mount the current permission is checked, and if it is already granted the page continues by
 * itself. Otherwise the main button runs the request, logs a grant and then continues. Both ways
 * end in the same onNext, and the back button is left to the parent.
 */
import { useEffect, useRef, useState } from "react"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import {
  logGrantNotificationPermission,
  logViewNotificationPermission,
} from "@/analytics/accountEvents"
import { BackButton } from "@/design/bars/BackButton"
import { Stack } from "@/design/Stack"
import { hasNotificationPermission, requestNotificationPermissions } from "@/navigation/push"

import { ImageTemplate } from "../Forms/ImageTemplate"

type TemplateProps = Parameters<typeof ImageTemplate>[0]

interface NotificationPermissionProps extends Omit<TemplateProps, "onNext"> {
  /** Called at the end, with or without the permission. */
  onNext: () => void
  onBackPress: () => void
  /** The name for analytics. */
  variant: string
  screenName: string
}

/** Continues at once if notifications are allowed already. */
const usePassWhenAllowed = (onNext: () => void) => {
  const latest = useRef(onNext)
  // Renewed at each render, so the check started on mount calls the newest onNext, not the one
  // from the first render.
  latest.current = onNext
  useEffect(() => {
    // Turned off on unmount: an answer that arrives after the user has left must not continue a
    // second time.
    let isCurrent = true
    hasNotificationPermission().then(
      isAllowed => {
        if (isCurrent && isAllowed) latest.current()
      },
      () => {},
    )
    return () => {
      isCurrent = false
    }
  }, [])
}

/** Explains why the app would like to notify, and asks for it. */
export const NotificationPermission = ({
  onNext,
  onBackPress,
  variant,
  screenName,
  isSubmitting = false,
  ...pitch
}: NotificationPermissionProps) => {
  const { top } = useSafeAreaInsets()
  const [isAsking, setIsAsking] = useState(false)
  usePassWhenAllowed(onNext)
  useEffect(() => {
    void logViewNotificationPermission({ scenario: variant })
  }, [variant])

  const ask = async () => {
    setIsAsking(true)
    // A request that rejects counts as a refusal, so isAsking is reset and onNext still runs.
    const isAllowed = await requestNotificationPermissions({ openSettings: true }).catch(
      () => false,
    )
    setIsAsking(false)
    if (isAllowed)
      void logGrantNotificationPermission({ scenario: variant, screen_name: screenName })
    onNext()
  }

  return (
    <>
      <ImageTemplate
        resizeMode="cover"
        CoverComponent={<ImageTemplate.IconCover name="custom:onboarding_notifications" />}
        footerType="inline"
        onNext={ask}
        isSubmitting={isAsking || isSubmitting}
        {...pitch}
      />
      <Stack.Absolute top={top + 16} left={16}>
        <BackButton variant="secondary" onPress={onBackPress} />
      </Stack.Absolute>
    </>
  )
}
