/*
 * Checks how parseDeepLink takes links apart: accepted links with their path and lookup, then
 * addresses that must give null, then a nested link. The diaper registration is imported for its
 * effect alone, since /diaper is known only through a registered tool.
 */
import "@/screens/Diapers/register"
import { dynamicLinksOrigin, parseDeepLink } from "./deepLinks"

const SHORT = "https://go.qel.example"
/**
 * The inner link is encoded so that its own ? and & stay inside the one link parameter of the
 * outer address.
 */
const nest = (link: string) => `${SHORT}/anything?link=${encodeURIComponent(link)}`

test.each([
  ["qelhub://link.qel.example/posts?slug=abc", "/posts", "abc"],
  [`${dynamicLinksOrigin}//posts`, "/posts", undefined],
  ["https://news.qel.example/guide?slug=sleep", "/guide", "sleep"],
  [nest(`${dynamicLinksOrigin}/tip?id=5`), "/tip", "5"],
  [nest("/tip?id=5"), "/tip", "5"],
  [`${SHORT}/invite?lookup=abc%3D%3D`, "/invite", "abc%3D%3D"],
  [`${SHORT}/tip?id=&slug=x`, "/tip", "x"],
  [`${SHORT}/tip?search=`, "/tip", undefined],
  [`${SHORT}/diaper?childId=3`, "/diaper", "childId=3"],
  [`${SHORT}/recipe?lookup=a=b`, "/recipe", "a"],
])("%s leads to %s with the lookup %s", (link, pathname, lookup) => {
  expect(parseDeepLink(link)).toMatchObject({ pathname, lookup })
})

// Paths are compared exactly, so a trailing slash or a capital letter is enough for null. A bare
// path or an empty string makes the URL constructor throw, which also ends as null.
test.each([
  "qelhub://posts?slug=abc",
  `${dynamicLinksOrigin}/posts/`,
  `${dynamicLinksOrigin}/Posts`,
  "https://link.qel.example.attacker.example/tip",
  "https://attackerqel.example/tip",
  "qelhub://link.qel.example.attacker.example/tip",
  "https://attacker.example/tip?host=link.qel.example",
  "https://link.qel.example@attacker.example/tip",
  nest("https://link.qel.example.attacker.example/tip"),
  "/tip",
  "",
])("%s is no link of the app", link => {
  expect(parseDeepLink(link)).toBeNull()
})

test("a nested link replaces the outer one, and the last of repeated parameters counts", () => {
  const inner = `${dynamicLinksOrigin}/diaper?childId=3&childId=4`
  expect(parseDeepLink(nest(inner))).toMatchObject({
    urlString: inner,
    searchParams: { childId: "4" },
  })
})
