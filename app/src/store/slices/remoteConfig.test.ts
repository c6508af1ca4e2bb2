/*
 * Checks the locale variants of the settings and the fetching of their values. The first tests
 * build a service of their own from the real defaults, with its calls replaced by stubs. The
 * fetching tests spy on the shared service and run on fake timers, so the retries and the
 * two-second limit take no real time.
 */
import type { UserLocale } from "@/domain/locale"
import { captureException } from "@/platform/vendors/crashReporting"
import { remoteConfigService } from "@/platform/vendors/remoteConfigService"
import type { ConfigDefault } from "@/platform/vendors/remoteConfigService.types"
import { createRemoteConfigService } from "@/platform/vendors/remoteConfigValues"
import { createStore } from "../store"
import {
  fetchRemoteConfig,
  getRemoteConfigValues,
  REMOTE_CONFIG_DEFAULTS,
  remoteConfigWrapper,
} from "./remoteConfig"

jest.mock("@/platform/vendors/crashReporting", () => ({ captureException: jest.fn() }))

/**
 * The store supplies a complete localization state in which only the locale is changed. The
 * fetched values count as activated from the start, so no fetch has to run.
 */
const read = (locale: UserLocale, fetched: Record<string, ConfigDefault> = {}) => {
  const service = createRemoteConfigService({
    restore: async () => {},
    fetchAndActivate: async () => false,
    activate: async () => false,
    getActivated: () => fetched,
  })
  service.setDefaults(REMOTE_CONFIG_DEFAULTS)
  const { localization } = createStore().getState()
  return remoteConfigWrapper(service, {
    getState: () => ({ localization: { ...localization, locale } }),
  })
}

// es-MX has its own enablePregnancyWrap variant, false, which beats the true of es; en-US has no
// chatIntroForm of its own and takes the one for en.
test.each<[UserLocale, string, string]>([
  ["fr", "therapyEnable", "true"],
  ["fr-BE", "therapyEnable", "true"],
  ["de", "therapyEnable", "false"],
  ["de", "chatIntroForm", "irra-form-fr"],
  ["en-US", "chatIntroForm", "irra-form-en"],
  ["en-US", "pregnancyCalendarIntroForm", "intro-pregnancy-calendar-en-US"],
  ["es", "enablePregnancyWrap", "true"],
  ["es-MX", "enablePregnancyWrap", "false"],
  ["es-MX", "notThere", ""],
])("for %s the setting %s is %j", (locale, key, expected) => {
  const config = read(locale)
  expect(config.getValue(key).asString()).toBe(expected)
  if (expected) expect(config.getAll()[key].asString()).toBe(expected)
})

test("a fetched variant wins over the language's, and each key is listed once", () => {
  const config = read("en-US", { enablePregnancyWrap_en_US: false, only_fr: "x" })
  expect(config.getValue("enablePregnancyWrap").asBoolean()).toBe(false)
  const keys = Object.keys(config.getAll())
  // The other variants are listed under their base key; only_fr keeps its suffix because there is
  // no key "only" to list it under.
  expect(keys.filter(key => /_(fr|en|es)/.test(key))).toEqual(["only_fr"])
  expect(new Set(keys).size).toBe(keys.length)
})

describe("fetching", () => {
  const fetchValues = jest.spyOn(remoteConfigService, "fetchAndActivate")
  const activate = jest.spyOn(remoteConfigService, "activate").mockResolvedValue(true)
  // The code property is what decides between a retry and a report.
  const failure = (code: string) => Object.assign(new Error(code), { code })

  beforeEach(() => {
    jest.useFakeTimers()
    // This clears the recorded calls but keeps activate resolving with true.
    jest.clearAllMocks()
  })
  afterEach(() => jest.useRealTimers())

  test("the service's own failures are retried and never reported, others reported at once", async () => {
    fetchValues.mockRejectedValueOnce(failure("remoteConfig/unknown")).mockResolvedValueOnce(true)
    const retried = getRemoteConfigValues()
    await jest.advanceTimersByTimeAsync(500)
    expect(await retried).toBe(true)

    fetchValues.mockReset().mockRejectedValue(failure("remoteConfig/failure"))
    const failed = getRemoteConfigValues()
    // Three tries need only two waits of 500 ms, so 5000 ms is ample.
    await jest.advanceTimersByTimeAsync(5000)
    expect(await failed).toBe(false)
    expect(fetchValues).toHaveBeenCalledTimes(3)
    expect(captureException).not.toHaveBeenCalled()

    fetchValues.mockReset().mockRejectedValue(failure("other"))
    expect(await getRemoteConfigValues()).toBe(false)
    expect(fetchValues).toHaveBeenCalledTimes(1)
    expect(captureException).toHaveBeenCalledTimes(1)
  })

  test("a slow fetch holds the start for two seconds, then earlier values serve", async () => {
    // A promise that never settles leaves only the time limit to end the wait.
    fetchValues.mockReset().mockReturnValue(new Promise(() => {}))
    const onReady = jest.fn()
    fetchRemoteConfig().then(onReady)
    await jest.advanceTimersByTimeAsync(1999)
    expect(onReady).not.toHaveBeenCalled()
    await jest.advanceTimersByTimeAsync(1)
    expect(onReady).toHaveBeenCalled()
    expect(activate).toHaveBeenCalledTimes(1)
  })
})
