/*
 * Pins down how colour and radius names are resolved, including names that the types would reject,
 * and where the line between dark and light runs.
 */
import { isDarkColor, parseRadius, parseThemeColor, type Radius } from "./colors"

/**
 * Silences the trace and records it, so that tests can tell a silent undefined from a reported
 * fallback. The calls are cleared before each test.
 */
const trace = jest.spyOn(console, "trace").mockImplementation(() => {})
beforeEach(() => trace.mockClear())

/** Names also come from content, where no type checks them. */
const resolve = (color: string, group: "surface" | "content") =>
  parseThemeColor({ color, group, accent: "mandarin" } as Parameters<typeof parseThemeColor>[0])

test.each([
  ["#123", "surface", "#123"],
  ["rgba(0, 0, 0, 0.5)", "content", "rgba(0, 0, 0, 0.5)"],
  ["transparent", "surface", "transparent"],
  ["accentPrimary", "surface", "#EFA962"],
  ["accentTertiaryContrast", "content", "#FEDFBE"],
  ["accent", "surface", undefined],
  ["accentToString", "content", undefined],
  ["primary", "surface", "#FFFFFF"],
  ["primary", "content", "#073735"],
  ["guide.theme2", "content", "#EF6027"],
] as const)("%s of the %s group is %s under mandarin", (name, group, value) => {
  expect(resolve(name, group)).toBe(value)
  expect(trace).not.toHaveBeenCalled()
})

// "toString" exists on every object's prototype, so it shows that only a record's own keys count.
test("a name of the other group, a colour word or a method's name falls back to primary", () => {
  for (const name of ["dangerLight", "white", "Transparent", "toString"]) {
    expect(resolve(name, "surface")).toBe("#FFFFFF")
    expect(trace).toHaveBeenLastCalledWith(
      `Could not parse surface color "${name}" - defaulting to "primary"`,
    )
  }
})

test.each([
  [0, 0],
  ["none", 0],
  ["round", 9999],
  ["huge", undefined],
  [undefined, undefined],
])("the radius %s is %s", (radius, points) => expect(parseRadius(radius as Radius)).toBe(points))

// "#9CAFAE" comes to about 169.4, just under the limit of 170. An alpha suffix is ignored, and
// "transparent" yields no number and so counts as light.
test.each([
  ["#073735", true],
  ["#07373512", true],
  ["#AB8BE0", true],
  ["#9CAFAE", true],
  ["#EFA962", false],
  ["#FFFFFF", false],
  ["transparent", false],
])("%s is dark: %s", (color, isDark) => expect(isDarkColor(color)).toBe(isDark))
