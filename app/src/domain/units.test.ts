/*
 * Checks the conversions in both directions and the texts made from them. The decimal mark is
 * shared state of the numbers module: the first tables rely on its initial point, and the language
 * test changes it for whatever runs later.
 */
import { setNumberLocale } from "./numbers"
import {
  convertImperialToMetric,
  convertMetricToImperial,
  getValuesAndUnits,
  type MetricUnit,
} from "./units"

// 4.535 kg is 9.998 lbs, whose rest rounds to a full 16 oz and has to become 10 lbs 0 oz. The
// chart text drops a zero rest.
test.each<[number, MetricUnit, string, string]>([
  [3.5, "kg", "7 lbs 11 oz", "7 lbs' 11 oz'"],
  [4.535, "kg", "10 lbs 0 oz", "10 lbs"],
  [50.8, "cm", "1 ft 8 in", "1 ft' 8 in'"],
  [30.48, "cm", "1 ft 0 in", "1 ft"],
  [100, "cm", "3 ft 3 in", "3 ft' 3 in'"],
  [37, "°C", "98.6 °F", "98.6 °F"],
  [60, "mL", "2.0 oz", "2.0 oz"],
])("%d %s is %s", (value, unit, display, chartDisplay) => {
  expect(convertMetricToImperial(value, unit)).toMatchObject({ display, chartDisplay })
})

// The way back from 7 lbs 11 oz gives 3.487 kg, not 3.5, because the ounces were rounded.
test.each<[number, number, MetricUnit, number]>([
  [7, 11, "kg", 3.487],
  [1, 8, "cm", 50.8],
  [98.6, 0, "°C", 37],
  [2, 0, "mL", 59.147],
])("%d and %d in %s is %d", (first, second, unit, metric) => {
  expect(convertImperialToMetric(first, second, unit)).toBeCloseTo(metric, 3)
})

test("a measure in texts", () => {
  const weight = { value: "3.5", unit: "kg", isImperial: false } as const
  expect(getValuesAndUnits(weight)).toEqual(["3.50", "kg"])
  expect(getValuesAndUnits({ ...weight, isImperial: true, fractionDigits: 0 })).toEqual([
    "7",
    "lbs",
    "11",
    "oz",
  ])
  expect(getValuesAndUnits({ value: "--", unit: "°C", isImperial: true })).toEqual(["--", "°F"])
})

test("texts have the decimal mark of the language", () => {
  setNumberLocale("fr-CA")
  expect(convertMetricToImperial(37, "°C").display).toBe("98,6 °F")
  expect(getValuesAndUnits({ value: "3.5", unit: "kg", isImperial: false })).toEqual(["3,50", "kg"])
  // Leaves the point as the mark again for the tests that follow.
  setNumberLocale("es-MX")
  expect(convertMetricToImperial(37, "°C").display).toBe("98.6 °F")
})

test("an unknown unit is refused", () => {
  // A later version could have stored another unit.
  const unit = "stone" as MetricUnit
  expect(() => convertMetricToImperial(1, unit)).toThrow("Unsupported type")
  expect(() => convertImperialToMetric(1, 0, unit)).toThrow("Unsupported type")
})
