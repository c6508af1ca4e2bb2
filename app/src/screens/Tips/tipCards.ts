/*
 * Turns tips from three sources into one list of uniform cards. Small helpers supply what the
 * kinds share, namely the texts, the read state and the label of a child, and each source adds its
 * own key, accent and destination. The translation function, the locale and the viewed content are
 * passed in by the caller.
 */
import type { TFunction } from "i18next"

import type { ContentAuthor } from "@/api/content/contentFormatters"
import type { FamilyDailyTip } from "@/api/content/dailyTips"
import type { FertiTip } from "@/api/content/fertiTips"
import type { FamilyWeeklyTip } from "@/api/content/weeklyTips"
import { checkIsSeen } from "@/content/seen"
import { getAccentByTips } from "@/content/thumbnails/accents"
import type { AccentName } from "@/design/tokens"
import { ContentType } from "@/domain/contentKinds"
import type { Kid } from "@/domain/user"
import type { Destination } from "@/navigation/destinations"
import { toFertiTipHistory, toTipHistory, toWeeklyHistory } from "@/navigation/tipHistory"

/** A current tip, as the home shows it. */
export interface TipItem {
  key: string
  title: string
  content?: string
  author?: ContentAuthor | null
  accent: AccentName
  isRead: boolean
  /** The person that it is for. */
  label: string
  child?: Kid
  destination: Destination
  /** Set for a tip about conceiving. */
  fertiTip?: FertiTip
}

/**
 * The fields that `describe` needs from a tip of whichever kind.
 */
interface Tip {
  id: number
  title?: string | null
  content?: string | null
  author?: ContentAuthor | null
}

interface Sources {
  daily?: readonly FamilyDailyTip[]
  weekly?: readonly FamilyWeeklyTip[]
  fertiTip?: FertiTip
  /**
   * Derived from the second parameter of `checkIsSeen`, so the two types can't drift apart.
   */
  seen?: Parameters<typeof checkIsSeen>[1]
  locale: string
  t: TFunction
}

/** The tips in order: for the pregnancy, the children, then conceiving. */
export const getTipItems = ({ daily = [], weekly = [], fertiTip, seen, locale, t }: Sources) => {
  // A missing title becomes an empty string, since a card requires one, while null or empty
  // content becomes undefined.
  const describe = (type: ContentType, tip: Tip) => ({
    title: tip.title ?? "",
    content: tip.content || undefined,
    author: tip.author,
    isRead: checkIsSeen({ type, id: tip.id }, seen),
  })
  const ofChild = (child: Kid) => ({
    child,
    label: t("HOME.TIPS.CONTENT.CHILD.TAG", { name: child.firstName }),
  })
  const items: TipItem[] = daily.map(entry => {
    const isPregnancy = entry.type === "dt-pregnancy"
    // The id alone could repeat between a pregnancy and a child. With the type in front, id 7
    // gives "dt-pregnancy7" and "dt-child7", and the weekly card of that child gets "wt7".
    const { id } = isPregnancy ? entry.pregnancy : entry.child
    // For a pregnancy the expected end takes the place of the birthday in the destination.
    const birthday = isPregnancy ? entry.pregnancy.expectedEnd : entry.child.birthDay
    return {
      ...describe(ContentType.dailyTip, entry.tip),
      ...(isPregnancy ? { label: t("HOME.TIPS.CONTENT.PREGNANCY.TAG") } : ofChild(entry.child)),
      key: `${entry.type}${id}`,
      accent: getAccentByTips({ type: ContentType.dailyTip, isPregnancy }),
      destination: toTipHistory({ birthday, isPregnancy, locale }),
    }
  })
  // Appended after the daily cards, which keep the order of `daily`.
  for (const { child, tip } of weekly)
    items.push({
      ...describe(ContentType.weeklyTip, tip),
      ...ofChild(child),
      key: `wt${child.id}`,
      accent: getAccentByTips({ type: ContentType.weeklyTip }),
      destination: toWeeklyHistory(child.birthDay),
    })
  // There is at most one such tip, so a fixed key is enough. The tip itself goes along because the
  // press handler logs its cycle.
  if (fertiTip)
    items.push({
      ...describe(ContentType.fertiTip, fertiTip),
      key: "ft",
      label: t("HOME.TIPS.CONTENT.FERTILITY.TAG"),
      accent: getAccentByTips({ type: ContentType.fertiTip }),
      destination: toFertiTipHistory(fertiTip),
      fertiTip,
    })
  return items
}
