/*
 * Checks the sign-in rules that need no rendering: password strength, the wait between SMS, and
 * the choice of welcome pages and pictures.
 */
import { UserLocale } from "@/domain/locale"

import { checkPassword } from "./passwordRules"
import { getSwiperData, getSwiperPicture } from "./swiperPages"
import { getResendWait } from "./useResendLock"

// Length counts UTF-16 units, so four emojis make 8. Accented letters count towards the length,
// but as neither lower nor upper case.
test.each([
  ["Bonjour1", [true, true, true, true]],
  ["bonjour1", [true, true, true, false]],
  ["Bonjou1", [false, true, true, true]],
  ["ÉÉÉÉéééé", [true, false, false, false]],
  ["🍼🍼🍼🍼", [true, false, false, false]],
])("the password %s", (text, [length, digit, lower, upper]) => {
  expect(checkPassword(text)).toEqual({
    passwordMinSizeCompleted: length,
    oneNbCompleted: digit,
    oneLowerCompleted: lower,
    oneUpperCompleted: upper,
  })
})

// The expected waits fit 5 s times the square root of the count: 4 gives 10 s, 36 gives 30 s, and
// 100 would give 50 s but is capped.
test("each SMS is followed by a longer wait, up to half a minute", () => {
  expect([1, 2, 4, 36, 100].map(count => Math.round(getResendWait(count)))).toEqual([
    5_000, 7_071, 10_000, 30_000, 30_000,
  ])
})

// Page 2 goes with the default chat alone and page 5 with `ai`; being elsewhere changes just the
// message of page 2.
test.each([
  ["default", false, ["1.MESSAGE", "2.MESSAGE", "3.MESSAGE", "4.MESSAGE"]],
  ["default", true, ["1.MESSAGE", "2.MESSAGE_TZ", "3.MESSAGE", "4.MESSAGE"]],
  ["ai", false, ["1.MESSAGE", "3.MESSAGE", "4.MESSAGE", "5.MESSAGE"]],
  ["unavailable", false, ["1.MESSAGE", "3.MESSAGE", "4.MESSAGE"]],
] as const)("the welcome pages with the chat %s", (chat, isElsewhere, messages) => {
  const pages = getSwiperData(chat, isElsewhere, UserLocale.FR)
  expect(pages.map(({ messageKey }) => messageKey.split("PAGE_")[1])).toEqual(messages)
})

test("every locale has its pictures, with words that its readers know", () => {
  const kinds = ["home", "guide", "tools", "chat", "irra"] as const
  for (const locale of Object.values(UserLocale))
    for (const kind of kinds) expect(getSwiperPicture(kind, locale)).toBeDefined()

  const picture = (locale: UserLocale) => getSwiperPicture("home", locale)
  expect(picture("de-AT")).toBe(picture("en"))
  expect(picture("es-MX")).toBe(picture("es"))
  expect(picture("fr-BE")).toBe(picture("fr"))
  expect(getSwiperPicture("irra", "fr")).toBe(getSwiperPicture("irra", "en"))
})
