/*
 * Shows the help centre as a web page inside the app, in the user's language. Mounting the screen
 * also runs the support messenger hook, whose loading state shows a loader above the page. The
 * page doesn't wait for it.
 */
import { useTranslation } from "react-i18next"

import { BackButton } from "@/design/bars/BackButton"
import { KeyboardAvoidingSafeScrollView } from "@/design/KeyboardAvoidingSafeScrollView"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"
import { colorTokens } from "@/design/tokens"
import { WebPage } from "@/platform/media/webPage"
import { useLocale } from "@/store/localeHooks"
import { remoteConfig } from "@/store/slices/remoteConfig"

import { useSupportMessenger } from "./useSupportMessenger"

/** The help centre's page for a language. Regions have none of their own. */
const getSupportAddress = (locale: string) => {
  // Read from the remote config at each render, so the base address can change without a new
  // build.
  const helpCentre = remoteConfig().getValue("supportURL").asString()
  // Only the part before the hyphen counts: "fr-CA" gives "fr", and "fr" stays whole.
  return `${helpCentre}/${locale.split("-")[0]}/?utm_campaign=inApp`
}

const ContactScreen = () => {
  const { t } = useTranslation()
  const { locale } = useLocale()
  // Only the loading state is used here; the hook is called for its own work too.
  const { isLoading } = useSupportMessenger()
  return (
    <KeyboardAvoidingSafeScrollView
      style={{ flex: 1, backgroundColor: colorTokens.accent.lilac.primary }}
    >
      <Stack.Row paddingHorizontal={16} paddingVertical={8}>
        <BackButton />
      </Stack.Row>
      {isLoading && <Loader />}
      <WebPage address={getSupportAddress(locale)} title={t("SETTINGS.ROW.CONTACT")} />
    </KeyboardAvoidingSafeScrollView>
  )
}

export default ContactScreen
