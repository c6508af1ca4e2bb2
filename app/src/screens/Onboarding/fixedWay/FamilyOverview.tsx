/*
 * Shows the family entered so far, or an empty state that invites the user to add someone. With a
 * child or a pregnancy the main button continues; without one it opens the sheet for adding a
 * member, and a second button leads to an alert about skipping. Continuing goes through `useGoOn`
 * in both cases, which may put the notification screen before the next step. Once a member is in
 * the store, the page switches to the list by itself.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { useCheckIfPregnant } from "@/api/content/categories"
import { Button } from "@/design/Button"
import { Card } from "@/design/Card"
import { Icon } from "@/design/Icon/Icon"
import { IconButton } from "@/design/IconButton"
import { AlertModal } from "@/design/overlays/AlertModal"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { hasNotificationPermission } from "@/navigation/push"
import { ONBOARDING_STACK } from "@/navigation/routes"
import { useSelectCurrentChildren } from "@/store/slices/user"

import { asksForNotifications } from "../../Family/leaveRedirection"
import { AddFamilyMemberBottomSheet } from "../../Profile/AddFamilyMemberBottomSheet"
import { FamilyMembersList } from "../../Profile/FamilyMembersList"
import { useDisableBackButton } from "../../shared/backButton"
import { leaveSheet } from "../../shared/leaveSheet"
import { useNotificationPermissionScenario } from "../../shared/notificationScenario"
import { ScrollPage } from "../../shared/ScrollPage"
import { openStep } from "./routes"
import { useNextStep } from "./useNextStep"
import { useResumableStep } from "./useResumableStep"

/**
 * The dismissal lives in local state only, so the card is back when the page is mounted anew.
 */
const DismissibleInfo = () => {
  const { t } = useTranslation()
  const [isShown, setIsShown] = useState(true)
  if (!isShown) return null
  return (
    <Card color="accentSecondary" padding={16} gap={4}>
      <Text font="bodyMdBold" style={{ paddingRight: 32 }}>
        {t("ADD_KID.NOTIFICATION.ADD_KID.TITLE")}
      </Text>
      <Text>{t("ADD_KID.NOTIFICATION.ADD_KID.MESSAGE")}</Text>
      <Stack.Absolute top={4} right={4}>
        <IconButton
          variant="ghost"
          name="close"
          aria-label={t("COMMON.CLOSE")}
          onPress={() => setIsShown(false)}
        />
      </Stack.Absolute>
    </Card>
  )
}

const FamilyOverviewEmptyState = () => {
  const { t } = useTranslation("translation", { keyPrefix: "ADD_KID.ONBOARDING.EMPTY_STATE" })
  return (
    <Stack align="center" gap={16}>
      <Icon name="custom:health_pro_standing" size={232} color="accentPrimary" />
      <Text font="h1" align="center" role="heading">
        {t("TITLE")}
      </Text>
      <Text align="center">{t("TEXT")}</Text>
    </Stack>
  )
}

/**
 * `onPress` is the choice to add a child after all, `onLaterPress` the choice to continue without
 * one.
 */
interface SkipStepModalProps {
  isVisible: boolean
  onPress: () => void
  onLaterPress: () => void
  onClose: () => void
}

/**
 * `isVisible` and `onClose` reach the modal through the spread.
 */
const SkipStepModal = ({ onPress, onLaterPress, ...props }: SkipStepModalProps) => {
  const { t } = useTranslation("translation", { keyPrefix: "FORM" })
  return (
    <AlertModal
      {...props}
      title={t("NO_CHILD")}
      description={t("NO_CHILD_DESC")}
      inlineActions={false}
      primaryAction={{ label: t("ADD_CHILD"), onPress }}
      secondaryAction={{ label: t("LATER"), onPress: onLaterPress }}
    />
  )
}

/** Asks for notifications if that is still possible, then continues. */
const useGoOn = () => {
  // Without the scenario there would be no page to show, so an error here means going on without
  // asking.
  const { isError: hasNoPitch } = useNotificationPermissionScenario()
  const openNextStep = useNextStep()
  return async () => {
    // A failed check counts as permission granted, so that it can't hold the user up: the screen
    // is skipped and the next step opens.
    const mayNotify = await hasNotificationPermission().catch(() => true)
    // All three conditions must hold. If asking is still possible and the scenario has loaded, but
    // permission is missing, the notification screen opens. With `skipOnboardingWorkflow` false it
    // continues with the next step afterwards instead of going to the home tab.
    if (asksForNotifications() && !hasNoPitch && !mayNotify)
      openStep(ONBOARDING_STACK.NOTIFICATION_PERMISSION_SCREEN, { skipOnboardingWorkflow: false })
    else openNextStep()
  }
}

/** Lets the user add her family. */
const FamilyOverview = () => {
  const { t } = useTranslation()
  const isPregnant = useCheckIfPregnant()
  // A pregnancy alone is enough to continue.
  const hasFamily = useSelectCurrentChildren().length > 0 || isPregnant
  // One value for both overlays, so at most one is visible. Choosing to add a child in the alert
  // sets "sheet", which closes the alert in the same update.
  const [open, setOpen] = useState<"sheet" | "alert">()
  const goOn = useGoOn()
  useResumableStep()
  useDisableBackButton()
  const close = () => setOpen(undefined)

  // The alert's "later" passes `close` and `goOn` to `leaveSheet`, so skipping takes the same path
  // as the main button, including the question about notifications.
  return (
    <>
      <ScrollPage>
        {hasFamily ? (
          <>
            <Text font="h1" role="heading">
              {t("ADD_KID.BLOCK.NAV_FAMILY_TITLE")}
            </Text>
            <DismissibleInfo />
            <FamilyMembersList />
          </>
        ) : (
          <FamilyOverviewEmptyState />
        )}
        <Stack gap={8} marginTop="auto">
          <Button
            size="lg"
            alignSelf="stretch"
            label={t(hasFamily ? "ADD_KID.BUTTONS.NEXT" : "ADD_KID.ONBOARDING.EMPTY_STATE.CTA")}
            onPress={hasFamily ? goOn : () => setOpen("sheet")}
          />
          {!hasFamily && (
            <Button
              variant="ghost"
              size="lg"
              label={t("ADD_KID.ONBOARDING.EMPTY_STATE.LATER")}
              onPress={() => setOpen("alert")}
            />
          )}
        </Stack>
        <Text font="bodySm" color="secondary" align="center">
          {t("PROFILE.LEGAL.SECURED_DATA")}
        </Text>
      </ScrollPage>
      <SkipStepModal
        isVisible={open === "alert"}
        onPress={() => setOpen("sheet")}
        onLaterPress={() => leaveSheet(close, goOn)}
        onClose={close}
      />
      <AddFamilyMemberBottomSheet isVisible={open === "sheet"} onClose={close} />
    </>
  )
}

export default FamilyOverview
