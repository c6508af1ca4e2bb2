/*
 * Checks the estimated text widths.
 */
import { fitFont, fitWords } from "./titleFont"

test("a text takes the largest font in which it isn't cut, and its words not broken", () => {
  // "Mahlzeiten" has 10 letters: 104.4 wide at size 18, 92.8 at 16.
  const fit = (text: string) => fitFont(text, 100, "h3", "h4", "bodySmBold")
  expect(["Schlaf", "Mahlzeiten", "Ruokailut ja uni", "Schwangerschaft"].map(fit)).toEqual([
    "h3",
    "h4",
    "bodySmBold",
    "bodySmBold",
  ])
  // The 13 letters of the longest word take 211.12 at size 28.
  expect(fitWords("Monitorowanie cyklu", 215, "h1", "h2")).toBe("h1")
  expect(fitWords("Monitorowanie cyklu", 205, "h1", "h2")).toBe("h2")
})
