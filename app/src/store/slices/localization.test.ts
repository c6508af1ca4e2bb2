/*
 * Checks the localization reducer by calling it directly, with no store: first how a country and a
 * language turn into a market, a locale and units, then that resetAll leaves a chosen unit alone.
 */
import { resetAll } from "../resetAll"
import { localization, localizationCreators } from "./localization"

const first = localization(undefined, { type: "" })

// Two rows show what decides the units: IND with en-IN gets the USA market and en-US but stays
// metric, whereas USA with es-US is imperial. The country "unknown" has no two-letter code, so
// "unknown" comes back as storeCountryIso2 too.
test.each([
  ["CAN", "fr-CA", "CAN", "fr-CA", "metric", "CA"],
  ["CAN", "de-DE", "CAN", "en-CA", "metric", "CA"],
  ["CAN", undefined, "CAN", "fr-CA", "metric", "CA"],
  ["USA", "es-US", "USA", "en-US", "imperial", "US"],
  ["IND", "en-IN", "USA", "en-US", "metric", "IN"],
  ["BEL", "nl-BE", "BEL", "fr-BE", "metric", "BE"],
  ["REU", "en-US", "FRA", "fr", "metric", "RE"],
  ["JPN", "it-IT", "ITA", "it", "metric", "JP"],
  ["JPN", "en-US", "USA", "en-US", "metric", "JP"],
  ["JPN", "es-AR", "ESP", "es", "metric", "JP"],
  ["JPN", "pt-BR", "PRT", "pt-PT", "metric", "JP"],
  ["JPN", "nb-NO", "NOR", "no", "metric", "JP"],
  ["JPN", undefined, "FRA", "fr", "metric", "JP"],
  ["unknown", "pt-PT", "PRT", "pt-PT", "metric", "unknown"],
])(
  "store country %s with %s: market %s, %s, %s units",
  (country, lang, market, locale, unit, iso2) => {
    const state = localization(
      first,
      localizationCreators.setStoreCountry({ countryCode: country, lang }),
    )
    expect(state).toMatchObject({
      storeCountry: country,
      storeCountryIso2: iso2,
      operatingLocale: market,
      locale,
      preferredSystem: { height: unit, weight: unit, temperature: unit, volumes: unit },
    })
  },
)

test("one unit changes alone and survives the sign-out", () => {
  const imperial = localization(
    first,
    localizationCreators.setPreferredSystem({ weight: "imperial" }),
  )
  expect(localization(imperial, resetAll()).preferredSystem).toEqual({
    ...first.preferredSystem,
    weight: "imperial",
  })
})
