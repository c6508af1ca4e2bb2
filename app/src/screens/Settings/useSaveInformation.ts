/*
 * Saves the settings form in a fixed order: units on the device, the other answers in the account,
 * then the name and consent in the store. Afterwards the screen is closed, or the app restarts
 * when the language has changed. A failure in the request or after it sets hasFailed, which the
 * caller clears with closeFailure.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { useUserUpdate } from "@/api/account"
import { TOLD_BY_SCREEN, USER_QUERY_KEYS } from "@/api/http/authenticatedQuery"
import { useWhenInFront } from "@/api/http/screenFocus"
import { invalidateTokens } from "@/api/session/tokens"
import { getPreferredSystem, type UserLocale } from "@/domain/locale"
import { goBack } from "@/navigation/navigate"
import { useAppStore } from "@/store/hooks"
import { restartApp } from "@/store/restartApp"
import { analyticsCreators } from "@/store/slices/analytics"
import { localizationCreators } from "@/store/slices/localization"
import { userCreators } from "@/store/slices/user"
import { setLocale } from "@/translations/i18n"

import { getAccountChanges, type InformationValues } from "./informationForm"

/** Restarts the app in another language, as all loaded data are in the old one. */
const useRestart = () => {
  const client = useQueryClient()
  const { dispatch } = useAppStore()
  return async (locale: UserLocale) => {
    dispatch(localizationCreators.setLocale(locale))
    await setLocale(locale)
    // Interrupting a renewal of the tokens would end the session.
    await invalidateTokens(client)
    // Has to wait for the steps before it, so the new language is in place when the app loads
    // again.
    await restartApp()
  }
}

/** Saves the user's information, then goes back, or restarts the app in the new language. */
export const useSaveInformation = ({ isConsentAsked }: { isConsentAsked: boolean }) => {
  const store = useAppStore()
  const { mutateAsync: updateUser } = useUserUpdate(TOLD_BY_SCREEN)
  const restart = useRestart()
  const client = useQueryClient()
  const whenInFront = useWhenInFront()
  const [hasFailed, setHasFailed] = useState(false)

  // Runs only after the account has accepted the values, so the store doesn't get ahead of it. If
  // consent was asked but not answered, it is stored as false.
  const keepOnDevice = ({ firstName, anonymousResearchConsent = false }: InformationValues) => {
    store.dispatch(userCreators.setFirstName(firstName))
    if (isConsentAsked)
      store.dispatch(userCreators.setAnonymousResearchConsent(anonymousResearchConsent))
    const { id } = store.getState().user.data
    if (id)
      store.dispatch(analyticsCreators.requestIdentification({ id: String(id), name: firstName }))
  }

  const send = async (changes: ReturnType<typeof getAccountChanges>) => {
    // With a new locale the restart follows, so the cached user isn't refreshed here.
    await updateUser(changes)
    // Also runs if the user has left the screen meanwhile.
    if (!changes.locale) void client.invalidateQueries({ queryKey: USER_QUERY_KEYS.detail })
  }

  const save = async (typed: InformationValues) => {
    // " Ada " becomes "Ada" for both the account and the store.
    const values = { ...typed, firstName: typed.firstName.trim() }
    const { locale, preferredSystem } = store.getState().localization
    if (values.preferredSystem !== preferredSystem.height)
      store.dispatch(
        localizationCreators.setPreferredSystem(getPreferredSystem(values.preferredSystem)),
      )
    // The units were dispatched before this point and stay changed even if the request fails.
    try {
      await whenInFront(send(getAccountChanges(values, locale)))
      keepOnDevice(values)
      if (values.locale === locale) goBack()
      else await restart(values.locale)
    } catch {
      setHasFailed(true)
    }
  }

  return { save, hasFailed, closeFailure: () => setHasFailed(false) }
}
