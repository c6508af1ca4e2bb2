/*
 * Gives the app its remote switches and settings in the variant for the current locale.
 * bootstrapRemoteConfig first wraps the service in a reader that knows the store and calls
 * restore, then fetches new values, with retries and a time limit. Reads go through remoteConfig()
 * to that reader, which looks for the key with a locale suffix before the plain key. The defaults
 * are registered when the module loads, so they are in place before the bootstrap.
 */
import { UserLocale } from "@/domain/locale"
import { BuildEnv } from "@/platform/start/buildEnv"
import { captureException } from "@/platform/vendors/crashReporting"
import { remoteConfigService } from "@/platform/vendors/remoteConfigService"
import type {
  ConfigDefault,
  ConfigValue,
  RemoteConfigService,
} from "@/platform/vendors/remoteConfigService.types"

import type { RootState } from "../store"

export const PREGNANCY_WRAP_STORY_COUNT = 6
export const PREGNANCY_WRAP_EMPTY_STATE_STORY_COUNT = 1

/**
 * For es-MX the flag is false although es has it on, since the fuller suffix is tried first. en-US
 * has no variant of its own and takes the true of en, and de falls back to the plain false.
 */
export const PREGNANCY_WRAP_FLAGS = {
  enablePregnancyWrap: false,
  enablePregnancyWrap_fr: true,
  enablePregnancyWrap_en: true,
  enablePregnancyWrap_es: true,
  enablePregnancyWrap_es_MX: false,
  pregnancyWrapIntroForm: "wrappedpregnancy-empty-state",
  pregnancyWrapIntroForm_en: "wrappedpregnancy-empty-state-en",
  pregnancyWrapIntroForm_es: "wrappedpregnancy-empty-state-es",
}

/** The default values. A key followed by "_" and a locale or language holds the value for it. */
export const REMOTE_CONFIG_DEFAULTS: Record<string, ConfigDefault> = {
  onboardingScenario: "1",
  notificationPermissionScenario: "1",
  minimumRequiredVersion: "1.5.29",
  seenMessageLimit: "2022-10-08T00:00:00.000Z",
  staticPaymentImageSlug: "",
  enableBRKA: true,
  supportURL: BuildEnv.SUPPORT_URL,
  showResetViewButtonBaby3D: false,
  shouldCallKexo: false,
  forceHomeSwiper: false,
  sleepTherapyWithConsultation: false,
  enableSleepTherapy: true,
  hideConsultations: true,
  therapyEnable: false,
  therapyEnable_fr: true,
  contentVideoEnable: false,
  contentVideoEnable_fr: true,
  contentAudioEnable: false,
  contentAudioEnable_fr: true,
  recipesEnable: false,
  recipesEnable_fr: true,
  faqPurchaseEnable: false,
  faqPurchaseEnable_fr: true,
  canIHaveEnable: true,
  onboardingStartForm: "sign-up-to-family-creation",
  onboardingStartForm_en: "sign-up-to-family-creation-en",
  onboardingStartForm_es: "sign-up-to-family-creation-es",
  OnboardingPregnancyAddedvalueFlow: "intent_oriented",
  weeklyTipEnable: false,
  weeklyTipEnable_fr: true,
  chatEnable: false,
  chatEnable_fr: true,
  chatAIFallbackEnable: true,
  chatIntroForm: "irra-form-fr",
  chatIntroForm_en: "irra-form-en",
  chatIntroForm_es: "irra-form-es",
  displayResearchConsent: false,
  displayResearchConsent_fr: true,
  enableHomeStories: true,
  pregnancyCalendarIntroForm: "intro-pregnancy-calendar",
  pregnancyCalendarIntroForm_en: "intro-pregnancy-calendar-en",
  pregnancyCalendarIntroForm_en_US: "intro-pregnancy-calendar-en-US",
  pregnancyCalendarIntroForm_es: "intro-pregnancy-calendar-es",
  pregnancyCalendarIntroForm_es_MX: "intro-pregnancy-calendar-es-MX",
  disableIOS14DatePicker: false,
  therapyPosition: "default",
  ...PREGNANCY_WRAP_FLAGS,
}

type Reader = Pick<RemoteConfigService, "getValue" | "getAll">
type LocaleStore = { getState: () => Pick<RootState, "localization"> }

/**
 * Counts the first try too, so there are at most two waits of RETRY_DELAY.
 */
const MOST_TRIES = 3
const RETRY_DELAY = 500
const FETCH_LIMIT = 2000
const RETRIED_ERRORS = ["remoteConfig/failure", "remoteConfig/unknown"]

const LOCALE_SUFFIXES = Object.values(UserLocale).map(locale => `_${locale.replace("-", "_")}`)

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

/** Creates a reader that gives the value of each key for the store's current locale. */
export const remoteConfigWrapper = (service: Reader, store: LocaleStore): Reader => {
  /** The suffixes of a key's variants, from the full locale to none. The first match wins. */
  const getSuffixes = () => {
    // en-US gives "_en_US", "_en" and no suffix. The locale is read at each call, so a change of
    // language takes effect at the next read.
    const locale = store.getState().localization.locale.replace("-", "_")
    return [`_${locale}`, `_${locale.split("_")[0]}`, ""]
  }
  const find = (values: Record<string, ConfigValue>, key: string, suffixes: string[]) => {
    // hasOwn tests for the key and not its value, so a variant that holds false still wins over a
    // plain key that holds true.
    const variant = suffixes.find(suffix => Object.hasOwn(values, key + suffix))
    return variant === undefined ? undefined : values[key + variant]
  }
  return {
    getValue: key => find(service.getAll(), key, getSuffixes()) ?? service.getValue(key),
    getAll: () => {
      const values = service.getAll()
      const suffixes = getSuffixes()
      // A variant is listed under its base key if that has a value for this locale:
      // therapyEnable_fr becomes therapyEnable, for en-US too. Otherwise it keeps its full name,
      // as only_fr does for en-US when there is no "only".
      const names = Object.keys(values).map(key => {
        const suffix = LOCALE_SUFFIXES.find(each => key.endsWith(each))
        if (!suffix) return key
        const base = key.replace(suffix, "")
        return find(values, base, suffixes) ? base : key
      })
      // Several variants can end up with the same name, hence the Set.
      return Object.fromEntries(
        [...new Set(names)].map(name => [
          name,
          find(values, name, suffixes) ?? service.getValue(name),
        ]),
      )
    },
  }
}

let reader: Reader = remoteConfigService

/** The current switches and settings. Call it for each read, as values depend on the locale. */
export const remoteConfig = () => reader

remoteConfigService.setDefaults(REMOTE_CONFIG_DEFAULTS)

/** Makes the values that are known without a request available. */
export const installRemoteConfig = async (store: LocaleStore) => {
  // The reader is swapped before the wait, so reads made while restore runs already follow the
  // locale. A failed restore is reported and the start goes on.
  reader = remoteConfigWrapper(remoteConfigService, store)
  await remoteConfigService.restore().catch(captureException)
}

/** Fetches the values; resolves with whether new ones are active. Never rejects. */
export const getRemoteConfigValues = async (attempt = 0): Promise<boolean> => {
  try {
    return await remoteConfigService.fetchAndActivate()
  } catch (error) {
    const code = error instanceof Error && "code" in error ? String(error.code) : ""
    // Failures with a listed code end in false without a report after the last try; others are
    // reported at once.
    if (!RETRIED_ERRORS.includes(code)) {
      captureException(error)
      return false
    }
    if (attempt + 1 >= MOST_TRIES) return false
    await wait(RETRY_DELAY)
    return getRemoteConfigValues(attempt + 1)
  }
}

/**
 * Resolves after the first fetch, or after two seconds, when the values of an earlier one are used.
 */
export const fetchRemoteConfig = async (): Promise<void> => {
  let hasNewValues = false
  const fetched = getRemoteConfigValues().then(isActivated => {
    hasNewValues = isActivated
  })
  // A fetch that ends sooner doesn't cancel this timer. If that fetch brought nothing new,
  // activate still runs at the limit.
  const limit = wait(FETCH_LIMIT).then(async () => {
    // When activate fails, the limit waits for the fetch after all, which never rejects.
    if (!hasNewValues) await remoteConfigService.activate().catch(() => fetched)
  })
  await Promise.race([fetched, limit])
}

export const bootstrapRemoteConfig = async (store: LocaleStore) => {
  await installRemoteConfig(store)
  await fetchRemoteConfig()
}
