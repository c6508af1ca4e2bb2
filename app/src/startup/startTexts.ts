import { getDeviceLocale } from "@/platform/deviceInfo"
import { setPageLanguage } from "@/platform/pageLanguage"
import { appStateCreators } from "@/store/appState"
import { getMarketOfDevice } from "@/store/localeHooks"
import { localizationCreators } from "@/store/localization"
import { createPersistStore, store } from "@/store/store"
import { bootstrapI18n, connectTranslations } from "@/translations/i18n"

/** Starts the texts as soon as the language is known, so that no other is loaded first. */
export const startTexts = async () => {
  connectTranslations({
    onLanguageApplied: locale => {
      store.dispatch(appStateCreators.updateI18nLocale(locale))
      setPageLanguage(locale)
    },
  })
  await createPersistStore().restored
  if (store.getState().localization.canUpdateStoreCountry)
    store.dispatch(localizationCreators.setStoreCountry(getMarketOfDevice(getDeviceLocale())))
  await bootstrapI18n(store.getState().localization.locale)
}
