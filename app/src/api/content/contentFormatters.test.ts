/*
 * Checks how content documents with partly loaded relations are turned into the app's shapes.
 * Small fixtures mix whole documents with bare ids, and the expectations show which entries
 * survive and whether an absent list becomes empty or stays undefined. The remote configuration is
 * mocked, so the last test can format the same tip with audio on and then off.
 */
import { remoteConfig } from "@/store/slices/remoteConfig"

import {
  formatGuidePayloadToGuide,
  formatMasterclassPayloadToMasterclass,
  formatMasterclassPayloadToMasterclassDetail,
  formatPostPayloadToArticle,
  formatWeeklyTipDetailPayload,
} from "./contentFormatters"

// The bare mock returns undefined, so a test that reaches the audio check has to call
// `switchAudio` first.
jest.mock("@/store/slices/remoteConfig", () => ({ remoteConfig: jest.fn() }))

const switchAudio = (isOn: boolean) =>
  jest
    .mocked(remoteConfig)
    .mockReturnValue({ getValue: () => ({ asBoolean: () => isOn }) } as never)

/**
 * The 10 is a bare id inside the nested list; the first test expects it to disappear and category
 * 9 to remain.
 */
const level = { id: 2, name: "Baby", categories: { docs: [{ id: 9, name: "Sleep" }, 10] } }
const post = { id: 1, title: "Sleep", slug: "sleep" }
const guide = { id: 3, title: "Food", slug: null }
const masterclass = { id: 4, title: "Calm" }

test("related documents stay, bare ids go, and absent lists follow the kind's rule", () => {
  const article = formatPostPayloadToArticle({ ...post, age_levels: [7, level], cover: 12 })
  expect(article.age_levels).toMatchObject([{ id: 2, categories: [{ id: 9 }] }])
  expect(article).toMatchObject({ sub_age_levels: [], categories: [], authors: [] })
  expect(article.cover).toBeUndefined()
  expect(formatGuidePayloadToGuide(guide)).toMatchObject({ slug: "", authors: [] })
  expect(formatGuidePayloadToGuide(guide).categories).toBeUndefined()
  expect(formatGuidePayloadToGuide({ ...guide, cover: { url: "/a.png" } }).cover).toBe("/a.png")
  expect(formatMasterclassPayloadToMasterclass(masterclass).categories).toBeUndefined()
  expect(formatMasterclassPayloadToMasterclassDetail(masterclass).categories).toEqual([])
})

test("tracks stand in their order with the resources that can be shown", () => {
  // Two of these six blocks survive: the first post and the text "Breathe". An empty slug, a guide
  // that is only an id, an empty text and an unknown block type each remove their block.
  const resources = [
    { blockType: "track_resource_post_wrappers", post },
    { blockType: "track_resource_post_wrappers", post: { ...post, slug: "" } },
    { blockType: "track_resource_guide_wrappers", guide: 3 },
    { blockType: "track_resource_texts", content: "" },
    { blockType: "track_resource_texts", content: "Breathe" },
    { blockType: "other", content: "?" },
  ]
  // The tracks arrive with orders 3 and 1 around a bare id 5, so the result has to drop the 5 and
  // give ids 10, 30.
  const { tracks } = formatMasterclassPayloadToMasterclassDetail({
    ...masterclass,
    tracks: [{ id: 30, title: "c", order: 3 }, 5, { id: 10, title: "a", order: 1, resources }],
  })
  expect(tracks?.map(({ id }) => id)).toEqual([10, 30])
  expect(tracks?.[0].resources).toEqual([
    { blockType: "track_resource_post_wrappers", post },
    { blockType: "track_resource_texts", content: "Breathe" },
  ])
})

test("a weekly tip hides audio content while it is switched off", () => {
  const tip = {
    id: 1,
    title: "Week 12",
    weekNumber: 12,
    audio: { url: "/a.mp3" },
    weeklyTipType: { id: 1, label: "Body", illustration: 3 },
    recommendations: [
      { relationTo: "post", value: post },
      { relationTo: "post", value: 8 },
      { relationTo: "video", value: { id: 2 } },
      { relationTo: "masterclass", value: masterclass },
    ],
  }
  switchAudio(true)
  const shown = formatWeeklyTipDetailPayload(tip)
  expect(shown).toMatchObject({ content: "", source: null, audio: { url: "/a.mp3" } })
  expect(shown.thumbnail).toEqual({ id: 1, label: "Body", illustration: null })
  // The bare id 8 and the unknown collection "video" are gone even with audio on.
  expect(shown.recommendations.map(({ relationTo }) => relationTo)).toEqual(["post", "masterclass"])
  // The switch is read on each call, so formatting the same tip again is enough to see the change.
  switchAudio(false)
  const hidden = formatWeeklyTipDetailPayload(tip)
  expect(hidden.audio).toBeNull()
  expect(hidden.recommendations.map(({ relationTo }) => relationTo)).toEqual(["post"])
})
