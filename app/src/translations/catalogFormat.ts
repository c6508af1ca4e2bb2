import type { i18n as I18n, Module } from "i18next"

import { getDeviceLocale } from "@/platform/device/deviceInfo"

type Values = Record<string, unknown>

// $t(KEY), $t(KEY, {"option": {{value}} }), {{value}} or {{value, format}}
const MARK =
  /\$t\(\s*([^,()\s]+)\s*(?:,\s*(\{.*?\})\s*)?\)|\{\{\s*([^,{}]+?)\s*(?:,\s*([^{}]+?)\s*)?\}\}/g

/** Countries whose emergency number is 911, in any language. */
const COUNTRIES_OF_911 = "US CA MX PR VI GU AS MP PH".split(" ")

const getEmergencyContext = () =>
  COUNTRIES_OF_911.includes(getDeviceLocale().regionCode ?? "") ? "911" : undefined

const asText = (value: unknown) => (value === undefined || value === null ? "" : String(value))

const insideJson = (value: unknown) => JSON.stringify(asText(value)).slice(1, -1)

const nestedOptions = (options: string | undefined, values: Values): Values => {
  if (!options) return {}
  try {
    return JSON.parse(
      options.replace(MARK, (_mark, _key, _options, name) => insideJson(values[name])),
    )
  } catch {
    return {}
  }
}

/**
 * Reads the catalogs' way of writing plurals, placeholders and nested texts. Inserted values, such
 * as a first name, are never searched for marks.
 */
export const createCatalogFormat = (): Module & Record<string, unknown> => {
  let i18n: I18n
  return {
    type: "i18nFormat",
    handleAsObject: true,
    init: (instance: I18n) => {
      i18n = instance
      // Every language has two forms, KEY and KEY_plural; French alone counts 0 as singular.
      Object.assign(i18n.services.pluralResolver, {
        needsPlural: () => true,
        getSuffix: (language: string, count: number) =>
          count === 1 || (count === 0 && language.split("-")[0] === "fr") ? "" : "_plural",
      })
    },
    parse: (
      text: string,
      values: Values,
      language: string,
      _namespace: string,
      _key: string,
      { resolved }: { resolved?: { res?: unknown } },
    ) => {
      const isFromCatalog = typeof resolved?.res === "string"
      if (!isFromCatalog) return text
      return text.replace(MARK, (_mark, key, options, name, format) => {
        if (key) {
          const context = getEmergencyContext()
          return i18n.t(key, { context, ...nestedOptions(options, values), lng: language })
        }
        const value = values[name]
        return asText(
          format
            ? i18n.format(value, format, language, { ...values, interpolationkey: name })
            : value,
        )
      })
    },
  }
}
