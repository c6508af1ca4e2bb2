import { useCallback } from "react"
import { useTranslation } from "react-i18next"

import type { AccentName } from "@/design/tokens"
import {
  CARE_GROUPS,
  entryToEntryGroup,
  type ItemGroup,
  SYMPTOM_GROUPS,
  symptomToSymptomGroup,
} from "@/domain/calendarItems"

/** The items that can be ticked in a calendar. */
export interface ItemKind {
  /** Where the texts of its calendar stand. */
  calendar: "CHILD_CALENDAR" | "PREGNANCY_CALENDAR"
  /** Where the texts of the screen that adds them stand. */
  texts: string
  /** The key below which the items' names stand; those of their groups are below SECTIONS. */
  itemTexts: string
  groups: readonly ItemGroup[]
  getGroup: (item: string) => ItemGroup
  accent: AccentName
}

export const CARE_ITEMS: ItemKind = {
  calendar: "CHILD_CALENDAR",
  texts: "CHILD_CALENDAR.ADD_ENTRY",
  itemTexts: "CHILD_CALENDAR.ADD_ENTRY.ENTRIES",
  groups: CARE_GROUPS,
  getGroup: entryToEntryGroup,
  accent: "mandarin",
}

export const SYMPTOM_ITEMS: ItemKind = {
  calendar: "PREGNANCY_CALENDAR",
  texts: "PREGNANCY_CALENDAR.ADD_SYMPTOM",
  itemTexts: "PREGNANCY_CALENDAR.ADD_SYMPTOM.SYMPTOMS",
  groups: SYMPTOM_GROUPS,
  getGroup: symptomToSymptomGroup,
  accent: "lilac",
}

export const OWN_GROUP = "NOTES"

export const isOwnItem = (kind: ItemKind, item: string) => kind.getGroup(item).name === OWN_GROUP

/** Returns the name of an item. The user's own items are their own names. */
export const useItemLabel = (kind: ItemKind) => {
  const { t } = useTranslation()
  return useCallback(
    (item: string) => (isOwnItem(kind, item) ? item : t(`${kind.itemTexts}.${item}`)),
    [kind, t],
  )
}
