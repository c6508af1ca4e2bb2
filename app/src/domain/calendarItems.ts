import {
  CHILD_CARE_ENTRY_DAILY,
  CHILD_CARE_ENTRY_FIRST_TIMES,
  CHILD_CARE_ENTRY_SYMPTOM,
  ChildCareEntryGroup,
} from "./careVocabulary"
import {
  PREGNANCY_SYMPTOM,
  PREGNANCY_SYMPTOM_APPETITE,
  PREGNANCY_SYMPTOM_DIGESTION,
  PREGNANCY_SYMPTOM_MOOD,
  PREGNANCY_SYMPTOM_SEX_AND_LIBIDO,
  PREGNANCY_SYMPTOM_SWELLING,
  PREGNANCY_SYMPTOM_VAGINAL_DISCHARGE,
  PregnancySymptomGroup,
} from "./symptomVocabulary"

/** A section of what can be ticked for a day. */
export interface ItemGroup<Name extends string = string> {
  name: Name
  /** The fixed items; the user's own stand in NOTES, where their text is their key. */
  items: readonly string[]
  picto: string
}

const careGroup = ChildCareEntryGroup
const symptomGroup = PregnancySymptomGroup

/** In the order in which sections and pictograms stand. */
export const CARE_GROUPS: readonly ItemGroup<ChildCareEntryGroup>[] = [
  { name: careGroup.daily, items: Object.values(CHILD_CARE_ENTRY_DAILY), picto: "Shampoo" },
  { name: careGroup.symptom, items: Object.values(CHILD_CARE_ENTRY_SYMPTOM), picto: "Target" },
  { name: careGroup.firstTimes, items: Object.values(CHILD_CARE_ENTRY_FIRST_TIMES), picto: "Star" },
  { name: careGroup.notes, items: [], picto: "List" },
]

export const SYMPTOM_GROUPS: readonly ItemGroup<PregnancySymptomGroup>[] = [
  { name: symptomGroup.symptom, items: Object.values(PREGNANCY_SYMPTOM), picto: "Target" },
  {
    name: symptomGroup.vaginalDischarge,
    items: Object.values(PREGNANCY_SYMPTOM_VAGINAL_DISCHARGE),
    picto: "Droplets",
  },
  {
    name: symptomGroup.appetite,
    items: Object.values(PREGNANCY_SYMPTOM_APPETITE),
    picto: "Burger",
  },
  {
    name: symptomGroup.digestion,
    items: Object.values(PREGNANCY_SYMPTOM_DIGESTION),
    picto: "Intestine",
  },
  { name: symptomGroup.swelling, items: Object.values(PREGNANCY_SYMPTOM_SWELLING), picto: "Edema" },
  { name: symptomGroup.mood, items: Object.values(PREGNANCY_SYMPTOM_MOOD), picto: "Emotions" },
  {
    name: symptomGroup.sexAndLibido,
    items: Object.values(PREGNANCY_SYMPTOM_SEX_AND_LIBIDO),
    picto: "Heart",
  },
  { name: symptomGroup.notes, items: [], picto: "List" },
]

/** Finds the group of any item; what no group holds is one of the user's own. */
const createGroupFinder = <Name extends string>(groups: readonly ItemGroup<Name>[]) => {
  const byItem = new Map(groups.flatMap(group => group.items.map(item => [item, group] as const)))
  const notes = groups[groups.length - 1]
  return (item: string) => byItem.get(item) ?? notes
}

export const entryToEntryGroup = createGroupFinder(CARE_GROUPS)
export const symptomToSymptomGroup = createGroupFinder(SYMPTOM_GROUPS)
