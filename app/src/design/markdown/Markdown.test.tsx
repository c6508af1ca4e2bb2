/*
 * Renders markdown and checks what reaches the screen: list numbers, typographic characters,
 * inherited looks, overrides and link presses. `show` renders and waits for the parser, `lookOf`
 * flattens the style of one text. The linking module is mocked, so addresses that leave the app
 * are just recorded.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { StyleSheet } from "react-native"
import { openAddress } from "@/platform/page/linking"
import { setInAppLinkHandler } from "../followLink"
import { fontTokens } from "../tokens"
import { Markdown, type MarkdownProps } from "./Markdown"

jest.mock("@/platform/page/linking")

/**
 * The first text starts the import of the parser and shows placeholder lines. The empty async
 * `act` lets that import resolve and the tree be drawn before a test looks for texts.
 */
const show = async (content: string, props?: Partial<MarkdownProps>) => {
  render(<Markdown content={content} {...props} />)
  await act(async () => {})
}

const lookOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style)

// The written 7 and 8 are ignored, as an item's number comes from its place in the list. An item
// anywhere within a bullet list gets a bullet, even if its nearest list is numbered.
test("ordered lists start at one, and a bullet list around them wins", async () => {
  await show("7. seven\n8. eight")
  expect(screen.getByText("1.")).toBeTruthy()
  expect(screen.getByText("2.")).toBeTruthy()
  screen.unmount()

  await show("- outer\n  1. inner")
  expect(screen.getByText("inner")).toBeTruthy()
  expect(screen.queryByText("1.")).toBeNull()
})

test("quotes and dashes are typographic", async () => {
  await show('"Sleep" -- now')
  expect(screen.getByText("“Sleep” – now")).toBeTruthy()
})

test("texts take the look of what encloses them", async () => {
  await show("# Title\n\nplain **bold**")
  expect(lookOf("Title")).toMatchObject(fontTokens.h1)
  expect(lookOf("bold")).toMatchObject({ ...fontTokens.bodyMd, fontFamily: "Manrope_700Bold" })
})

test("overrides replace whole styles and rules", async () => {
  await show("plain `code`", {
    overriddenStyles: { text: { color: "red" } },
    overriddenRules: { [Markdown.RULES.CODE_INLINE]: () => "replaced" },
  })
  // `toEqual` rather than `toMatchObject`: nothing of the default `text` entry may be left beside
  // the red.
  expect(lookOf("plain ")).toEqual({ color: "red" })
  expect(screen.getByText(/replaced/)).toBeTruthy()
})

test("a link opens the app's own screen, or else leaves the app", async () => {
  const opened: string[] = []
  // `push` returns the new length, so the handler answers true just for the addresses that it has
  // recorded.
  setInAppLinkHandler(address => address.startsWith("qelhub:") && opened.push(address) > 0)
  await show("[tip](qelhub://tip), [program](intent://open) and https://example.org/page")
  await act(async () => {
    fireEvent.press(screen.getByText("tip"))
    fireEvent.press(screen.getByText("program"))
    fireEvent.press(screen.getByText("https://example.org/page"))
  })
  expect(opened).toEqual(["qelhub://tip"])
  expect(jest.mocked(openAddress).mock.calls).toEqual([["https://example.org/page"]])
})
