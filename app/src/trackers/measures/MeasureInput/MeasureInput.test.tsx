/*
 * Drives the measure input as a user would, by typing, stepping, holding and leaving a field, in
 * both unit systems. A small owner holds the metric text in state, and the tests compare what the
 * fields show with what was written to it.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { useState } from "react"
import { Provider } from "react-redux"

import { getPreferredSystem, type UnitSystem } from "@/domain/locale"
import { localizationCreators } from "@/store/slices/localization"
import { createStore } from "@/store/store"

import type { MeasureInputProps } from "./DecimalMeasureInput"
import { MeasureInput } from "./MeasureInput"

/**
 * Refreshed at each render of the owner: the metric text it holds, and a way to change it from
 * outside the input.
 */
let written = ""
let write = (_text: string) => {}

const Owner = (props: Partial<MeasureInputProps>) => {
  const [value, setValue] = useState(props.value ?? "")
  written = value
  write = setValue
  // A React state setter accepts an update function, so it fits `onValueChange` as it is.
  return <MeasureInput {...props} value={value} onValueChange={setValue} />
}

const show = (system: UnitSystem, props: Partial<MeasureInputProps>) => {
  const store = createStore()
  store.dispatch(localizationCreators.setPreferredSystem(getPreferredSystem(system)))
  render(
    <Provider store={store}>
      <Owner {...props} />
    </Provider>,
  )
}

const field = (unit: string) => screen.getByLabelText(unit)
const shown = (unit: string) => field(unit).props.value
const type = (unit: string, text: string) => fireEvent.changeText(field(unit), text)
/** Types as a keyboard does: each key adds to the text that the field shows. */
const typeKeys = (unit: string, keys: string) => {
  // The shown text is read again for each key, so a key that the field refuses is missing from
  // what the next one adds to.
  for (const key of keys) type(unit, shown(unit) + key)
}

test("a temperature is typed in °F as it comes, and written in °C", () => {
  show("imperial", { unit: "°C" })
  fireEvent(field("°F"), "focus")
  typeKeys("°F", "98.6")
  expect([shown("°F"), written]).toEqual(["98.6", "37.0000000000"])
  // A second decimal is more than the field allows, and the text stays as it was.
  typeKeys("°F", "5")
  expect(shown("°F")).toBe("98.6")
  type("°F", "98.")
  expect(shown("°F")).toBe("98.")
  fireEvent(field("°F"), "blur")
  expect(shown("°F")).toBe("98.0")
  type("°F", "")
  expect([shown("°F"), written]).toEqual(["", ""])
})

test("a step or a change from outside rebuilds the text that was typed", () => {
  show("imperial", { unit: "mL", onPressStep: 0.5 })
  typeKeys("oz", "2")
  fireEvent.press(screen.getByLabelText("+ 0.5 oz"))
  expect(shown("oz")).toBe("2.5")
  type("oz", "3")
  // 60 mL are about 2.03 fluid ounces, shown with one decimal; the typed "3" must be gone.
  act(() => write("60"))
  expect(shown("oz")).toBe("2.0")
  act(() => write(""))
  // A step on an empty field counts from 0.
  fireEvent.press(screen.getByLabelText("+ 0.5 oz"))
  expect(shown("oz")).toBe("0.5")
})

test("a weight is held in pounds and ounces", () => {
  show("imperial", { unit: "kg", value: "3.5" })
  // 3.5 kg are about 7.72 pounds: 7 whole ones, and 0.72 × 16 gives about 11 ounces.
  expect([shown("lbs"), shown("oz")]).toEqual(["7", "11"])
  // 7 pounds and 20 ounces are carried over to 8 pounds and 4 ounces by the way through the metric
  // value.
  type("oz", "20")
  expect([shown("lbs"), shown("oz")]).toEqual(["8", "4"])
  type("lbs", "1234")
  expect([shown("lbs"), shown("oz")]).toEqual(["0", "4"])
})

test("a decimal in a field of whole numbers is rounded", () => {
  show("imperial", { unit: "kg", value: "3.2" })
  type("lbs", "7")
  for (const text of ["8", "8.", "8.5"]) type("oz", text)
  // While it is being typed, the decimal stays visible; only leaving the field shows the rounded
  // number.
  expect([shown("lbs"), shown("oz")]).toEqual(["7", "8.5"])
  fireEvent(field("oz"), "blur")
  expect([shown("lbs"), shown("oz")]).toEqual(["7", "9"])
  // The first tree has to go before the second is rendered, or the queries would search both.
  screen.unmount()

  show("metric", { unit: "mL", fractionDigits: 0 })
  // A comma works as the decimal sign, and 45.5 is rounded up to 46.
  typeKeys("mL", "45,5")
  expect(written).toBe("46")
  type("mL", "")
  expect(written).toBe("")
})

test("a held button repeats its larger step until it is let go", () => {
  jest.useFakeTimers()
  show("metric", {
    unit: "mL",
    value: "60",
    fractionDigits: 0,
    onPressStep: 5,
    onLongPressStep: 10,
  })
  const plus = screen.getByLabelText("+ 5 mL")
  fireEvent(plus, "longPress")
  // Nothing happens yet 99 ms into the hold. After 500 ms there have been five repeats of 10,
  // which takes 60 to 110.
  act(() => jest.advanceTimersByTime(99))
  expect(shown("mL")).toBe("60")
  act(() => jest.advanceTimersByTime(401))
  expect(shown("mL")).toBe("110")
  fireEvent(plus, "pressOut")
  act(() => jest.advanceTimersByTime(1000))
  expect(shown("mL")).toBe("110")
  // Taps use the small step again: twice 5 makes 120.
  fireEvent.press(plus)
  fireEvent.press(plus)
  expect(shown("mL")).toBe("120")

  // Unmounting during a hold never sends a `pressOut`, so the timer must be cleared by the unmount
  // itself.
  fireEvent(plus, "longPress")
  screen.unmount()
  expect(jest.getTimerCount()).toBe(0)
  jest.useRealTimers()
})
