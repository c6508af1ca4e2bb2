/*
 * Checks the story list that is built from the home's sources: its order, its render ids, the
 * removal of repeated content and the person that featured content is for. The fixtures hold just
 * the fields that the code reads, hence the casts.
 */
import type { FamilySelectionItem } from "@/api/content/familySelection"
import type { FeaturedContent } from "@/api/content/featuredContent"
import type { Kid } from "@/domain/user"

import { getStoryItems } from "./storyItems"

const child = (id: number) => ({ id, firstName: `Child ${id}`, birthDay: "2026-01-02" }) as Kid
const user = { firstName: "Ada" }
const article = { type: "article", id: 3, title: "Sleep" } as const
const feature = (id: number, type: string, content: object) =>
  ({ id, type, content }) as FeaturedContent

/**
 * Starts from a home with no content, no children and nothing seen. A test passes only the sources
 * that it is about.
 */
const getItems = (sources: Partial<Parameters<typeof getStoryItems>[0]>) =>
  getStoryItems({ isWeekSeen: false, children: [], user, checkIsSeen: () => false, ...sources })

// One article is featured and also selected for two children and the user. It gives four stories,
// whose ids differ by source and owner. The folder is no kind of story, so it leaves no id in the
// list.
test("the stories stand in their order, each under a key of its own", () => {
  const tip = { id: 1 }
  const twins = [child(4), child(5)]
  const stories = getItems({
    children: twins,
    daily: twins.map(kid => ({ type: "dt-child", child: kid, tip })) as never,
    weekly: [{ child: child(6), tip }] as never,
    fertiTip: { id: 8 } as never,
    week: { id: 9 } as never,
    featured: [feature(1, "child", article)],
    selected: [
      ...twins.map(
        (kid): FamilySelectionItem => ({ type: "selected-child", child: kid, content: article }),
      ),
      { type: "selected-fallback", content: { ...article, type: "folder" } },
      { type: "selected-fallback", content: article },
    ],
  })
  expect(stories.map(({ renderId }) => renderId)).toEqual([
    "dailyTip-1-4",
    "dailyTip-1-5",
    "weeklyTip-1-6",
    "fertiTip-8",
    "pregnancyWeekContent-9",
    "featured-article-3",
    "selected-article-3-child-4",
    "selected-article-3-child-5",
    "selected-article-3-user",
  ])
})

// What counts is the type and id of the content, not the id of the feature. Features 1 and 2 share
// article 3 and become one story; feature 3 has the same content id but is a guide, so it stays.
test("a content that is featured twice is one story", () => {
  const featured = [
    feature(1, "pregnancy", article),
    feature(2, "pregnancy", article),
    feature(3, "pregnancy", { ...article, type: "guide" }),
  ]
  expect(getItems({ featured }).map(({ renderId }) => renderId)).toEqual([
    "featured-article-3",
    "featured-guide-3",
  ])
})

// With several children the target does have a meta key, set to undefined, which toEqual treats as
// absent.
test.each([
  ["nobody without a child", [], []],
  ["the only child", [child(4)], [{ type: "child", meta: child(4) }]],
  ["no child by name among several", [child(4), child(5)], [{ type: "child" }]],
])("what is featured for a child is for %s", (_name, children, targets) => {
  const stories = getItems({ children, featured: [feature(1, "child", article)] })
  expect(stories.map(({ content }) => "target" in content && content.target)).toEqual(targets)
})
