/*
 * Checks the text, number and merge helpers with inputs that a simpler implementation would get
 * wrong.
 */
import { deepMerge } from "./merge"
import { clamp, clampInterpolation, round } from "./numbers"
import {
  capitalize,
  checkInString,
  normalizeMyString,
  replace,
  sanitizeMarkdown,
  uncapitalize,
} from "./text"

test("texts change as asked and no more", () => {
  expect([capitalize(""), capitalize("élan"), uncapitalize("Élan")]).toEqual(["", "Élan", "élan"])
  // "$&" would insert the match if it were read as a replacement pattern; here it must arrive
  // literally.
  expect(replace("a-b-c", "-", "$&")).toBe("a$&b-c")
  expect(sanitizeMarkdown("## [text](a-b) > `x` *{y}* ~z_\\")).toBe(" text(a-b) > x y z")
})

test("what is typed without accents finds every language's letters", () => {
  // Ł and ø don't decompose into a letter and an accent, so they test the table of plain letters;
  // ß becomes SS through upper case.
  for (const [typed, text] of [
    ["zolte jablko", "Żółte jabłko"],
    ["gresskar og ol", "Gresskår og øl"],
    ["tejtermekek, fozo", "Tejtermékek, főző"],
    ["mancare", "Mâncare și țelină"],
    ["SUSS", "süß"],
  ] as const)
    expect(checkInString(normalizeMyString(typed), text)).toBe(true)
})

test("numbers stay in their bounds", () => {
  expect([clamp(5, { min: 6 }), clamp(5, { max: 4 }), clamp(5, {})]).toEqual([6, 4, 5])
  expect([-1, 0.5, 2].map(value => clampInterpolation(value, [0, 1], [0.5, 1]))).toEqual([
    0.5, 0.75, 1,
  ])
  // The output range may run downwards: 40 lies past 31, so the result stops at the end value, 0.
  expect(clampInterpolation(40, [0, 31], [1, 0])).toBe(0)
  expect(round(89_999, 60_000)).toBe(60_000)
})

test("merging keeps what is absent and replaces what is null", () => {
  const stored = { a: 1, b: { c: 2, d: 3 }, list: [{ x: 1 }, { x: 2 }], gone: { e: 1 } }
  const incoming = { a: undefined, b: { d: 4 }, list: [{ y: 5 }], gone: null }
  expect(deepMerge(stored, incoming)).toEqual({
    a: 1,
    b: { c: 2, d: 4 },
    list: [{ x: 1, y: 5 }, { x: 2 }],
    gone: null,
  })
  // `JSON.parse` creates `__proto__` as an ordinary own key, whereas an object literal would set
  // the prototype.
  deepMerge({}, JSON.parse('{"__proto__": {"polluted": true}}'))
  expect(Object.hasOwn(Object.prototype, "polluted")).toBe(false)
})
