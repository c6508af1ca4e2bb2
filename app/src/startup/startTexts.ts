/*
 * Brings up the translations in a fixed order: callbacks connected, stored state restored, store
 * country set, then the locale read and loaded. The callback that records the applied locale has
 * to be in place first, since the start waits until that locale matches the wanted one.
 */
import { getDeviceLocale } from "@/platform/device/deviceInfo"
import { setPageLanguage } from "@/platform/page/pageLanguage"
import { getMarketOfDevice } from "@/store/localeHooks"
import { appStateCreators } from "@/store/slices/appState"
import { localizationCreators } from "@/store/slices/localization"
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
  // The device's market replaces the store country only while this flag allows it.
  if (store.getState().localization.canUpdateStoreCountry)
    store.dispatch(localizationCreators.setStoreCountry(getMarketOfDevice(getDeviceLocale())))
  await bootstrapI18n(store.getState().localization.locale)
}
