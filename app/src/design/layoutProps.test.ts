/*
 * Pins how layout props are told apart and turned into native styles, for plain boxes and for
 * scrolling ones.
 */
import { parseScrollStyles, parseStyles, splitStylesProps } from "./layoutProps"

// A bleed of 0 leaves the caller's margin alone, while 16 replaces it with -16.
test.each([
  [
    { grow: true, wrap: true },
    { flex: 1, flexWrap: "wrap" },
  ],
  [{ grow: false, wrap: false, bleed: 0, marginHorizontal: 4 }, { marginHorizontal: 4 }],
  [{ bleed: 16, marginHorizontal: 4 }, { marginHorizontal: -16 }],
  [
    { direction: "row", align: "center", justify: "flex-end", alignSelf: "stretch" },
    {
      flexDirection: "row",
      alignItems: "center",
      justifyContent: "flex-end",
      alignSelf: "stretch",
    },
  ],
] as const)("%j becomes %j", (props, style) => expect(parseStyles(props)).toEqual(style))

test("layout properties are told from the others by their names", () => {
  const onLayout = () => {}
  // An undefined gap still counts as a layout prop, because the key decides and not the value.
  expect(splitStylesProps({ gap: undefined, top: 0, testID: "box", onLayout })).toEqual([
    { gap: undefined, top: 0 },
    { testID: "box", onLayout },
  ])
})

test("a scrolling stack pads its content and places its view", () => {
  expect(parseScrollStyles({ padding: 16, align: "center", margin: 8, grow: true })).toEqual({
    contentStyles: { padding: 16, alignItems: "center" },
    containerStyles: { margin: 8, flex: 1 },
  })
})
