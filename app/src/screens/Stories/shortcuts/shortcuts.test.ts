import { formatPregnancy } from "@/domain/pregnancy"
import type { Kid } from "@/domain/user"
import { openTool } from "@/trackers/openTool"

import { openShortcut } from "./openShortcut"
import { getShortcutSections } from "./shortcutSections"

jest.mock("@/trackers/openTool")
jest.mock("@/analytics/contentEvents")

beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-25T12:00:00") }))
afterEach(() => jest.useRealTimers())

const child = (id: number, birthDay: string) => ({ id, birthDay, firstName: "Zoé" }) as Kid
const pregnancy = formatPregnancy({ id: 1, expectedEnd: "2026-07-01" }, "en")
const baby = child(1, "2025-03-26")
const toddler = child(2, "2025-03-25")
const nobody = { isMale: false, hasCyclePreferences: false, pregnancy: {}, children: [] }

test.each([
  ["a man without a family", { ...nobody, isMale: true }, []],
  ["a woman who doesn't follow her cycle yet", nobody, ["fertility 1"]],
  ["one who does", { ...nobody, hasCyclePreferences: true }, ["fertility 2"]],
  [
    "an expecting family",
    { ...nobody, pregnancy, children: [baby, toddler] },
    ["pregnancy 4", "child-1 9", "child-2 4"],
  ],
])("%s gets its shortcuts", (_who, family, sections) => {
  expect(
    getShortcutSections(family).map(({ renderId, tools }) => `${renderId} ${tools.length}`),
  ).toEqual(sections)
})

test("every shortcut opens a screen", () => {
  const sections = [
    ...getShortcutSections({ ...nobody, pregnancy, children: [baby, toddler] }),
    ...getShortcutSections(nobody),
    ...getShortcutSections({ ...nobody, hasCyclePreferences: true }),
  ]
  for (const section of sections)
    for (const tool of section.tools) {
      jest.mocked(openTool).mockClear()
      openShortcut(section, tool)
      expect(openTool).toHaveBeenCalledTimes(1)
    }
})
