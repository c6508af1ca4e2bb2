/*
 * Checks the static page screen against a served response: the text, the line with the date, and
 * the placeholder with its back button when there is nothing to show. Each test sets the slug
 * first and then opens the screen, which waits until no request is left.
 */
import { act, render, screen, waitFor } from "@testing-library/react-native"

import { StaticContentsSlug } from "@/api/content/staticContent"
import { createTestApp, requests, serve } from "@/api/testing/services"
import { bootstrapI18n, setLocale } from "@/translations/i18n"

import StaticContentsScreen from "./StaticContentsScreen"

/**
 * The mocked hook returns this same object each time, so a slug stays until a later test replaces
 * it.
 */
const params: { slug?: string } = {}
jest.mock("@/navigation/useScreenParams", () => ({ useScreenParams: () => params }))

beforeAll(async () => {
  await bootstrapI18n()
  await setLocale("en")
})

/**
 * Without a page the service answers with an empty list, which is how a missing page looks.
 */
const open = async (page?: object) => {
  serve(() => ({ data: { docs: page ? [page] : [] } }))
  const { client, wrapper } = createTestApp()
  render(<StaticContentsScreen />, { wrapper })
  await waitFor(() => expect(client.isFetching()).toBe(0))
  // The cache tells its readers a moment later.
  await act(() => new Promise(resolve => setTimeout(resolve)))
}

const PAGE = { id: 1, slug: "x", title: "Terms", content: "Be kind." }

test("a page is shown with the day of its last change, and needs no token", async () => {
  params.slug = StaticContentsSlug.cgu
  await open({ ...PAGE, lastUpdate: "2024-03-01T09:00:00.000Z" })
  await screen.findByText("Be kind.")
  screen.getByText("Last updated on 01/03/2024")
  expect(new URL(requests[0].url).searchParams.get("where[slug][equals]")).toBe(params.slug)
  expect(requests[0].headers).not.toHaveProperty("qel-jwt")
})

test("a page without a day has no such line", async () => {
  params.slug = StaticContentsSlug.faq
  await open(PAGE)
  await screen.findByText("Be kind.")
  expect(screen.queryByText(/^Last updated/)).toBeNull()
})

// In the last case a page is served but there is no slug, so the screen must not ask for it: 0
// requests, against 1 in the other two.
test.each([
  ["a page without text", "FAQ", { ...PAGE, content: null }],
  ["a missing page", "nothing", undefined],
  ["no page at all", undefined, PAGE],
])("%s leaves the way back", async (_, slug, page) => {
  params.slug = slug
  await open(page)
  expect(screen.queryByText("Terms")).toBeNull()
  screen.getByTestId("backButton")
  expect(requests).toHaveLength(slug ? 1 : 0)
})
