/*
 * Checks how a single tag becomes an action, which tags are refused, and in what order a list of
 * tags comes out. The setting behind the remoteConfig tag is compared with the defaults of the
 * store, so a new default doesn't need a change here.
 */
import { REMOTE_CONFIG_DEFAULTS } from "@/store/slices/remoteConfig"

import { getFormActions, parseOneFormActions } from "./formActions"

// With a given twice, the last value wins: a ends as 3. The pair without a value is dropped, and
// the spaces around "value : 3" are trimmed.
test.each([
  ["endOnboarding", null],
  ["endOnboarding_==_deepLink:qelhub://chat", { deepLink: "qelhub://chat" }],
  ["nextForm_==_formSlug:sleep", { slug: "sleep" }],
  [
    "nextForm_==_remoteConfig:onboardingStartForm",
    { slug: REMOTE_CONFIG_DEFAULTS.onboardingStartForm },
  ],
  ["nextScreen_==_screen:familyCreation", { screenName: "familyCreation" }],
  ["userProfile_==_sex:feminine", { sex: "feminine" }],
  ["eventTracking_==_event:Mood, value : 3 ,empty:", { event: "Mood", value: "3" }],
  ["externalData_==_a:1,b:2,a:3", { a: "3", b: "2" }],
  ["inAppRedirection_==_screenName:chat,other:x", { screenName: "chat" }],
])("%s", (tag, expected) => {
  expect(parseOneFormActions(tag)).toEqual({ action: tag.split("_==_")[0], arguments: expected })
})

// FAMILY_CREATION is the key of a screen, not its value, so it is refused. The word toString must
// not be found through the prototype of the table of readers.
test.each([
  "",
  "nextForm",
  "toString_==_a:b",
  "endOnboarding_==_elsewhere:x",
  "endOnboarding_==_deepLink",
  "nextForm_==_slug:sleep",
  "nextForm_==_formSlug:",
  "nextForm_==_remoteConfig:unknownKey",
  "nextForm_==_formSlug:a_==_b",
  "nextScreen_==_screen:FAMILY_CREATION",
  "userProfile_==_aiChatTester:true",
  "userProfile_==_sex:",
  "eventTracking_==_value:3",
  "externalData_==_alone",
  "inAppRedirection_==_screenName:bank",
])("%j is no action", tag => {
  expect(parseOneFormActions(tag)).toBeUndefined()
})

test("actions come in the order in which they are carried out", () => {
  const tags = [
    "nextForm_==_formSlug:a",
    "nonsense",
    "nextScreen_==_screen:personalization",
    "nextScreen_==_screen:familyCreation",
    "userProfile_==_source:TV",
  ]
  // Both screens have the same rank, so they keep the order of their tags.
  expect(getFormActions(tags).map(({ arguments: details }) => details)).toEqual([
    { source: "TV" },
    { screenName: "personalization" },
    { screenName: "familyCreation" },
    { slug: "a" },
  ])
  expect(getFormActions()).toEqual([])
})
