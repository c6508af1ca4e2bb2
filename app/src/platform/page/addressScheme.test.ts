/*
 * Runs `openableScheme` over a table of addresses: ordinary links give back their scheme, while
 * those that can carry a script, however they are spelled, and texts that are no address give
 * undefined.
 */
import { openableScheme } from "./addressScheme"

test.each([
  ["https://example.org/a", "https:"],
  ["mailto:help@example.org", "mailto:"],
  ["tel:+33123456789", "tel:"],
  ["qelhub://tip", "qelhub:"],
  ["javascript:alert(1)", undefined],
  ["JavaScript:alert(1)", undefined],
  ["  javascript:alert(1)", undefined],
  ["java\tscript:alert(1)", undefined],
  ["java\nscript:alert(1)", undefined],
  ["\u0001javascript:alert(1)", undefined],
  ["data:text/html,<script>alert(1)</script>", undefined],
  ["vbscript:msgbox(1)", undefined],
  ["blob:https://example.org/1", undefined],
  ["/page", undefined],
  ["", undefined],
])("the scheme of %j", (address, scheme) => {
  expect(openableScheme(address)).toBe(scheme)
})
