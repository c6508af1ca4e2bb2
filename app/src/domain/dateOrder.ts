import type { PluginFunc } from "dayjs"

/** Joins the day, the month's letters and the year's, which can be missing, as a language does. */
type Order = (month: string, year: string) => string

const joinWith =
  (day: string, separator = " "): Order =>
  (month, year) =>
    [day, month, year].filter(Boolean).join(separator)

const dotted = joinWith("D.")
const withDe: Order = (month, year) => joinWith("D", month === "MMMM" ? " [de] " : " ")(month, year)

interface DateStyle {
  order: Order
  /** Between the weekday and the date. */
  comma?: boolean
  /** A month with its year, where that isn't "May 2024". */
  month?: string
}

const STYLES: Record<string, DateStyle> = {
  es: { order: withDe, comma: true, month: "MMMM [de] YYYY" },
  pt: { order: withDe, comma: true, month: "MMMM [de] YYYY" },
  it: { order: joinWith("D") },
  de: { order: dotted, comma: true },
  "de-at": { order: dotted, comma: true },
  nl: { order: joinWith("D") },
  da: { order: dotted },
  pl: { order: joinWith("D"), comma: true },
  sv: { order: joinWith("D") },
  nb: { order: dotted },
  fi: { order: (month, year) => dotted(month === "MMMM" ? "MMMM[ta]" : month, year) },
  cs: { order: dotted },
  hu: {
    order: (month, year) => `${year && "YYYY. "}${month === "MMM" ? "MMM[.]" : month} D.`,
    month: "YYYY. MMMM",
  },
  ro: { order: joinWith("D"), comma: true },
}

/** Here "14h05" is how one writes a time; elsewhere it is "14:05". */
const WITH_H = /^(fr|pt)/

const DATE = /(?:(d{3,4}) )?\bDD? (M{3,4})\b(?: (YYYY))?/
const MONTH = /^MMMM YYYY$/
const NUMERIC = /^DD\/MM(\/YYYY)?$/

const arrange = (pattern: string, locale: string, numeric = "DD/MM/YYYY") => {
  const clock = WITH_H.test(locale) ? pattern : pattern.replace(/\[h\](mm)?/, ":mm")
  const style = STYLES[locale]
  if (!style) return clock
  if (NUMERIC.test(pattern))
    return pattern.endsWith("YYYY") ? numeric : numeric.replace(/^YYYY\W|[/-]YYYY$|YYYY$/, "")
  if (MONTH.test(pattern)) return style.month ?? pattern
  return clock.replace(DATE, (_, weekday = "", month, year = "") => {
    const date = style.order(month, year)
    if (!weekday) return date
    // Hungarian goes from the large to the small.
    if (locale === "hu") return `${date}, ${weekday}`
    return `${weekday}${style.comma ? "," : ""} ${date}`
  })
}

/**
 * Lets every pattern be written in the English order: "dddd D MMMM YYYY" gives "Sonntag, 12. Mai 2024"
 * and "2024. május 12., vasárnap".
 */
export const dateOrder: PluginFunc = (_options, { prototype }, dayjs) => {
  const { format } = prototype
  const arranged = new Map<string, string>()
  prototype.format = function (pattern) {
    if (!pattern) return format.call(this, pattern)
    const locale = this.locale()
    const key = `${locale} ${pattern}`
    const known = arranged.get(key) ?? arrange(pattern, locale, dayjs.Ls[locale]?.formats?.L)
    arranged.set(key, known)
    return format.call(this, known)
  }
}
