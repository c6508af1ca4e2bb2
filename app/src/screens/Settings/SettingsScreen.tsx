/*
 * Builds the settings menu: the rows, a logout button and the app version at the bottom. A row
 * navigates to a screen or a static page, opens the feedback form, or starts a task in a hook and
 * shows its progress. Some rows appear only for certain users or settings, judged from the store
 * and the remote configuration. The two dialogs are drawn by the components that open them and get
 * their visibility from state kept there or in the hook.
 */
import { useState } from "react"
import { useTranslation } from "react-i18next"
import { useSafeAreaInsets } from "react-native-safe-area-context"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { NavBar } from "@/design/bars/NavBar"
import { Pressable } from "@/design/Pressable"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { navigate } from "@/navigation/navigate"
import type { RouteIn } from "@/navigation/routeParams"
import { COMMON_SCREEN_STACK, NAVIGATOR_NAMES, SETTINGS_STACK } from "@/navigation/routes"
import { useAppSelector } from "@/store/hooks"
import { useLocale } from "@/store/localeHooks"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { BackupCodeModal } from "./BackupCodeModal"
import { goToFeedback } from "./feedback"
import { LogoutModal } from "./LogoutModal"
import { SettingsRow } from "./SettingsRow"
import { useBackupCode } from "./useBackupCode"
import { useHasDebugAccess } from "./useHasDebugAccess"
import { useLogout } from "./useLogout"
import { useTestBundle } from "./useTestBundle"
import { versionText } from "./versionText"

/**
 * Returns a handler instead of navigating, because it is called while the rows are being rendered;
 * RouteIn limits the target to the settings navigator.
 */
const open = (screen: RouteIn<"settingsNavigator">) => () =>
  navigate(NAVIGATOR_NAMES.SETTINGS_NAVIGATOR, { screen })

const openPage = (slug: string) => () =>
  navigate(COMMON_SCREEN_STACK.STATIC_CONTENTS_SCREEN, { slug })

const Rows = () => {
  const { t } = useTranslation()
  const { locale } = useLocale()
  // The comparison with true turns a missing flag into false, so the row stays hidden until the
  // user's data say otherwise.
  const isTester = useAppSelector(({ user }) => user.data.isAppTester === true)
  const hasSecondFactor = useAppSelector(({ user }) => user.data.twoFAActivated === true)
  const hasDebugAccess = useHasDebugAccess()
  // Sharing is offered only while this setting reads as false.
  const canShare = !remoteConfig().getValue("shouldCallKexo").asBoolean()
  const { update, isUpdating } = useTestBundle()
  // One call serves both the row and the dialog, so they share the same request and loading state.
  const { showBackupCode, isLoading, modal } = useBackupCode()
  const row = (name: string) => t(`SETTINGS.ROW.${name}`)

  return (
    <>
      <SettingsRow title={row("INFORMATION")} onPress={open(SETTINGS_STACK.INFORMATION_SCREEN)} />
      {canShare && (
        <SettingsRow
          title={row("SHARE_ACCOUNT")}
          onPress={open(SETTINGS_STACK.FAMILY_ACCOUNT_SCREEN)}
        />
      )}
      <SettingsRow title={row("NOTIFICATIONS")} onPress={open(SETTINGS_STACK.NOTIFICATIONS)} />
      <SettingsRow title={row("FAQ")} onPress={openPage(StaticContentsSlug.faq)} />
      <SettingsRow title={row("FEEDBACK")} onPress={() => void goToFeedback(locale)} />
      <SettingsRow title={row("CONTACT")} onPress={open(SETTINGS_STACK.CONTACT_SCREEN)} />
      <SettingsRow title={row("CGU")} onPress={openPage(StaticContentsSlug.cgu)} />
      <SettingsRow title={row("CGV")} onPress={openPage(StaticContentsSlug.cgv)} />
      <SettingsRow title={row("PRIVATE_POLICY")} onPress={openPage(StaticContentsSlug.privacy)} />
      {isTester && (
        <SettingsRow title={row("TEST_BUNDLE")} isLoading={isUpdating} onPress={update} />
      )}
      {hasDebugAccess && (
        <SettingsRow
          title={t("REMOTE_CONFIG.TITLE")}
          onPress={open(SETTINGS_STACK.REMOTE_CONFIG_INFO_SCREEN)}
        />
      )}
      {hasSecondFactor && (
        <SettingsRow
          title={t("SETTINGS.INFORMATION.BACKUP_CODE_BUTTON")}
          isLoading={isLoading}
          onPress={showBackupCode}
        />
      )}
      <BackupCodeModal {...modal} />
    </>
  )
}

const LogoutButton = () => {
  const { t } = useTranslation()
  // The first press only opens the question; the session ends when the dialog is confirmed.
  const [isAsking, setIsAsking] = useState(false)
  const logout = useLogout()
  return (
    <>
      <Pressable height={64} justify="center" feedback="opacity" onPress={() => setIsAsking(true)}>
        <Text font="bodyMdBold" color="danger">
          {t("SETTINGS.ROW.LOGOUT")}
        </Text>
      </Pressable>
      <LogoutModal isVisible={isAsking} onPress={logout} onCancelPress={() => setIsAsking(false)} />
    </>
  )
}

/**
 * The content grows to at least the height of the screen, which lets the automatic top margin push
 * the version to the bottom when the rows are few.
 */
const SettingsScreen = () => {
  const { t } = useTranslation()
  // Added to the fixed padding: an inset of 47 at the top gives 71.
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Stack.Scroll
      grow
      padding={16}
      paddingTop={top + 24}
      paddingBottom={bottom + 8}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      <NavBar title={t("SETTINGS.TITLE")} style={{ marginBottom: 8 }} />
      <Rows />
      <LogoutButton />
      <Text font="bodySm" align="right" style={{ marginTop: "auto" }}>
        {versionText}
      </Text>
    </Stack.Scroll>
  )
}

export default SettingsScreen
