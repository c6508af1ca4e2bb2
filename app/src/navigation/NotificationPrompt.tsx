/*
 * Asks for the notification permission in a modal. NotificationModal mounts Prompt only while the
 * caller wants it visible, so each opening checks the permission afresh. Prompt stays hidden until
 * that check finds the permission missing; its button then requests it and closes through the
 * caller's `onClose`.
 */
import { useEffect, useState } from "react"
import { useTranslation } from "react-i18next"

import { Button } from "@/design/Button"
import { Icon } from "@/design/Icon/Icon"
import { IconButton } from "@/design/IconButton"
import { SafeAreaModal } from "@/design/overlays/Modal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"

import { hasNotificationPermission, requestNotificationPermissions } from "./push"

interface NotificationModalProps {
  isVisible: boolean
  onClose: () => void
  title?: string
  description?: string
  /** Whether the reminder comes on the day before. */
  dayBefore?: boolean
}

/**
 * Whether the permission is known to be missing. Unknown counts as given, so that nobody is asked
 * needlessly.
 */
const useIsPermissionMissing = () => {
  const [isMissing, setIsMissing] = useState(false)
  useEffect(() => {
    // Turns false on unmounting, so that an answer arriving late no longer sets state.
    let isCurrent = true
    hasNotificationPermission().then(
      isGiven => isCurrent && setIsMissing(!isGiven),
      () => {},
    )
    return () => {
      isCurrent = false
    }
  }, [])
  return isMissing
}

/**
 * An empty `title` or `description` is shown as it is; only null or undefined brings the
 * translated text. `dayBefore` matters only without a `description`: true or left out picks
 * DETAIL_DAY_BEFORE, false picks DETAIL_DAY.
 */
const Prompt = ({ onClose, title, description, dayBefore = true }: NotificationModalProps) => {
  const { t } = useTranslation()
  const isMissing = useIsPermissionMissing()
  const [isAsking, setIsAsking] = useState(false)

  const accept = async () => {
    setIsAsking(true)
    // The catch turns a failure into a normal end, so `onClose` runs either way. After a success
    // `isAsking` stays true, which keeps the button busy until the caller hides the modal.
    await requestNotificationPermissions({ openSettings: true }).catch(() => setIsAsking(false))
    onClose()
  }

  return (
    <SafeAreaModal isVisible={isMissing} onClose={onClose}>
      <Stack grow align="center" justify="space-around" paddingTop={64} paddingHorizontal={40}>
        <IconButton
          variant="ghost"
          name="close"
          aria-label={t("COMMON.CLOSE")}
          onPress={onClose}
          position="absolute"
          top={16}
          right={16}
        />
        <Text font="h1" align="center">
          {title ?? t("JOURNALING.NOTIFICATION_MODAL.TITLE")}
        </Text>
        <Icon name="custom:bell" color="accentPrimary" size={256} />
        <Text align="center">
          {description ??
            t(`JOURNALING.NOTIFICATION_MODAL.${dayBefore ? "DETAIL_DAY_BEFORE" : "DETAIL_DAY"}`)}
        </Text>
        <Button
          size="lg"
          label={t("JOURNALING.NOTIFICATION_MODAL.CTA")}
          isLoading={isAsking}
          onPress={accept}
        />
      </Stack>
    </SafeAreaModal>
  )
}

/** Invites the user to allow notifications. Shows nothing if they are allowed already. */
export const NotificationModal = (props: NotificationModalProps) =>
  props.isVisible ? <Prompt {...props} /> : null
