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

/** What can be ticked for a day: one kind for each calendar. */
export interface ItemKind {
  /** Where the texts of its calendar stand. */
  calendar: "CHILD_CALENDAR" | "PREGNANCY_CALENDAR"
  /** Where the texts of the screen that adds them stand. */
  texts: string
  /** Where their names stand; below SECTIONS those of their groups. */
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

/** The group of the user's own items. */
export const OWN_GROUP = "NOTES"

export const isOwnItem = (kind: ItemKind, item: string) => kind.getGroup(item).name === OWN_GROUP

/** Names an item: one of the user's own is its own name. */
export const useItemLabel = (kind: ItemKind) => {
  const { t } = useTranslation()
  return useCallback(
    (item: string) => (isOwnItem(kind, item) ? item : t(`${kind.itemTexts}.${item}`)),
    [kind, t],
  )
}
