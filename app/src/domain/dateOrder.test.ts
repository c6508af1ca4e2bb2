/*
 * Checks that patterns in the English order come out as each language writes them. Importing
 * `./dates` is needed for more than `localDate`: it installs the `dateOrder` plugin, which does
 * the rearranging.
 */
import { getDateLocaleName } from "./dateLocales"
import { localDate } from "./dates"

/**
 * Their order is that of the parts in each expected text. German "05.05." comes from its own
 * "DD.MM.YYYY" with the year cut off.
 */
const PATTERNS = ["dddd D MMMM YYYY", "DD MMM YYYY", "MMMM YYYY", "DD/MM", "HH[h]mm"]

test.each([
  ["fr", "dimanche 5 mai 2024 | 05 mai 2024 | mai 2024 | 05/05 | 08h05"],
  ["en", "Sunday 5 May 2024 | 05 May 2024 | May 2024 | 05/05 | 08:05"],
  ["pt-PT", "domingo, 5 de maio de 2024 | 5 mai 2024 | maio de 2024 | 05/05 | 08h05"],
  ["de", "Sonntag, 5. Mai 2024 | 5. Mai 2024 | Mai 2024 | 05.05. | 08:05"],
  ["pl", "niedziela, 5 maja 2024 | 5 maj 2024 | maj 2024 | 05.05. | 08:05"],
  ["fi", "sunnuntai 5. toukokuuta 2024 | 5. touko 2024 | toukokuu 2024 | 05.05. | 08:05"],
  ["cs", "neděle 5. května 2024 | 5. kvě 2024 | květen 2024 | 05.05. | 08:05"],
  ["hu", "2024. május 5., vasárnap | 2024. máj. 5. | 2024. május | 05.05. | 08:05"],
  ["ro", "duminică, 5 mai 2024 | 5 mai 2024 | mai 2024 | 05.05. | 08:05"],
])("a date is written as people write it in %s", (locale, expected) => {
  const date = localDate("2024-05-05T08:05").locale(getDateLocaleName(locale))
  expect(PATTERNS.map(pattern => date.format(pattern)).join(" | ")).toBe(expected)
})
