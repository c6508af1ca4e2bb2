/*
 * Checks in what order the editors' choices come out and which of them are left out.
 */
import type { Kid } from "@/domain/user"

import { formatRes } from "./familySelection"

const child = (id: number, birthDay: string) => ({ id, birthDay }) as Kid
const select = (id: number) => ({ posts: [{ id, title: "", slug: "a" }], guides: null }) as never

test("children come from the youngest on, and whoever isn't asked for is left out", () => {
  // Child 30 is the youngest; 9 and 12 share a birthday, so the lower id goes first. The answer's
  // pregnancy is skipped because the family has none.
  const children = [child(12, "2024-01-01"), child(9, "2024-01-01"), child(30, "2025-05-05")]
  const answer = {
    pregnancy: select(1),
    children: { 9: select(9), 12: select(12), 30: select(30), 77: select(77) },
  }
  expect(formatRes(answer, children, {}).map(({ content }) => content.id)).toEqual([30, 9, 12])
})

test("a family without members gets one selection", () => {
  expect(formatRes(select(5), [], {})).toMatchObject([
    { type: "selected-fallback", content: { type: "article", id: 5 } },
  ])
})
