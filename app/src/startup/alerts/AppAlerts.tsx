/*
 * Mounts the app-wide alerts side by side and decides from store state which of them may exist.
 * The consent question follows a local flag that an effect raises. The reminders and the audio
 * overlay are loaded through late and mounted only for a signed-in user, the overlay only with an
 * active track as well.
 */
import { useEffect, useState } from "react"

import { ApiErrorAlert } from "@/navigation/alerts/ApiErrorAlert"
import { VersionAlert } from "@/navigation/alerts/VersionAlert"
import { late } from "@/navigation/late"
import { useAppSelector } from "@/store/hooks"
import { useDmaConsent } from "@/store/localeHooks"
import { selectActiveTrack } from "@/store/slices/audioPlayer"

import { DmaConsentModal } from "./DmaConsentModal"

const useConsentQuestion = () => {
  const { preference, granularSettings } = useDmaConsent()
  const [isShown, setIsShown] = useState(false)
  const isDue = !preference && granularSettings.isEeaUser
  useEffect(() => {
    // The effect raises the flag but doesn't lower it. After a close without an answer isDue is
    // still true, so the effect doesn't run again and the question stays closed.
    if (isDue) setIsShown(true)
  }, [isDue])
  return { isVisible: isShown, onClose: () => setIsShown(false) }
}

const AppointmentReminders = late(
  async () => (await import("@/screens/Appointments/reminders/AppointmentReminders")).default,
)

const AudioOverlay = late(async () => (await import("@/content/audio/AudioOverlay")).AudioOverlay)

/** The alerts that can appear over any screen, and the reminders for later. */
export const AppAlerts = () => {
  const isLogged = useAppSelector(({ auth }) => auth.isLogged)
  const hasTrack = useAppSelector(state => !!selectActiveTrack(state))
  return (
    <>
      <VersionAlert />
      <ApiErrorAlert />
      <DmaConsentModal {...useConsentQuestion()} />
      {isLogged && <AppointmentReminders />}
      {isLogged && hasTrack && <AudioOverlay />}
    </>
  )
}
