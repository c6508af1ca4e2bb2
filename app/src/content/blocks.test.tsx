/*
 * These tests render two parts of the content screens inside the test app, with secure storage and
 * the favourites hook replaced. The first holds a favourite request open, presses twice and then
 * lets the request fail, so each stage of the wait can be checked. The second fills the tool
 * registry and checks which recommendation blocks lead to rows. English is loaded beforehand
 * because both tests compare translated words.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { Text } from "react-native"

import type { FeatureRecommendationBlock } from "@/api/content/contentDocuments"
import { createTestApp } from "@/api/testing/services"
import { PopupProvider } from "@/design/overlays/Popup"
import { JOURNALING_STACK } from "@/navigation/routes"
import { registerTool } from "@/navigation/toolRegistry"
import { bootstrapI18n, setLocale } from "@/translations/i18n"

import { FavoriteButton } from "./FavoriteButton"
import { FeatureRecommendationsSection } from "./features/FeatureRecommendationsSection"
import { registerToolRow } from "./features/registry"

jest.mock("@/platform/identity/secureStorage", () => jest.requireActual("@/api/testing/storage"))
/**
 * The name has to begin with "mock": Jest lifts the mock factories above the imports and lets them
 * refer only to such variables. The factory returns a function that reads the object when the hook
 * runs, by which time it exists. Article 7 isn't in the empty record, so the button starts
 * unselected.
 */
const mockFavorites = { favorites: { article: {} as Record<number, true> }, add: jest.fn() }
jest.mock("@/api/content/favourites", () => ({ useFavorites: () => mockFavorites }))

beforeAll(async () => {
  await bootstrapI18n()
  await setLocale("en")
})

test("the favourite button waits for its request, and a failure changes nothing", async () => {
  // The promise's executor runs at once and puts the real rejection here, so the test decides when
  // the request fails.
  let fail = () => {}
  mockFavorites.add.mockReturnValue(
    new Promise((_, reject) => {
      fail = () => reject(new Error("refused"))
    }),
  )
  const popup = jest.fn()
  render(
    <PopupProvider value={popup}>
      <FavoriteButton type="article" contentId={7} />
    </PopupProvider>,
    createTestApp(),
  )
  const button = screen.getByTestId("favoriteButton")
  await act(async () => fireEvent.press(button))
  // The first request is still pending, so this second press must not send another.
  await act(async () => fireEvent.press(button))
  // One call for two presses; the button's "article" reaches the request as "posts".
  expect(mockFavorites.add.mock.calls).toEqual([[{ id: 7, type: "posts" }]])
  expect(popup).not.toHaveBeenCalled()

  await act(async () => fail())
  expect(popup.mock.calls).toEqual([["An error occurred. Please try again later."]])
  // The state may be found under either prop, and a missing value counts as unselected, too.
  expect(button.props["aria-pressed"] ?? button.props.accessibilityState?.selected).toBeFalsy()
})

test("a line introduces each kind of feature; what isn't built is left out with its line", () => {
  for (const name of ["sleep", "feeding"])
    registerTool({
      id: name,
      screen: JOURNALING_STACK.SLEEP_SCREEN,
      tab: "children",
      place: 1,
      pictogram: "Bed",
      name,
      description: "",
      editorNames: [name],
    })
  // The row draws nothing but the tool's name, which lets the last check find rows by their text.
  registerToolRow(({ tool }) => <Text>{tool.name}</Text>)
  const block = (id: number, kind: string, fields: object): FeatureRecommendationBlock => ({
    id,
    blockType: `reco_feat_${kind}`,
    ...fields,
  })
  const show = (featureRecommendations: FeatureRecommendationBlock[]) =>
    render(
      <FeatureRecommendationsSection featureRecommendations={featureRecommendations} />,
      createTestApp(),
    )
  // None of these leads to a row: a catalog, a tool that wasn't registered above, and therapies
  // given both as a bare id and as an object.
  const missing = [
    block(1, "catalogs", { catalog: "gardens" }),
    block(2, "tools", { tool: "rdv" }),
    block(3, "therapies", { therapies: [1, { slug: "birth" }] }),
  ]
  show(missing)
  expect(screen.toJSON()).toBeNull()
  // Both tools share a single introducing line, and the rows keep the order of their blocks.
  show([...missing, block(4, "tools", { tool: "sleep" }), block(5, "tools", { tool: "feeding" })])
  expect(
    screen.getAllByText(/^(The dedicated|sleep|feeding)/).map(text => text.props.children),
  ).toEqual(["The dedicated daily tracking tool", "sleep", "feeding"])
})
