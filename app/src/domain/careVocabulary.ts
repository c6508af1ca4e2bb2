/** The sections of the child calendar, in their order. */
export const ChildCareEntryGroup = {
  daily: "DAILY",
  symptom: "SYMPTOM",
  firstTimes: "FIRST_TIMES",
  notes: "NOTES",
} as const
/**
 * The union of the values, "DAILY" to "NOTES", under the same name as the object, so one import
 * serves as both type and value.
 */
export type ChildCareEntryGroup = (typeof ChildCareEntryGroup)[keyof typeof ChildCareEntryGroup]

/**
 * CARE_GROUPS takes the items with Object.values, so a line added here becomes an item, and the
 * order of the lines is the order of the items.
 */
export const CHILD_CARE_ENTRY_DAILY = {
  BATH: "bath",
  SHAMPOO: "shampoo",
  VITAMIN_D: "vitaminD",
  SOOTHING_CREAM: "soothingCream",
  NAIL_TRIMMING: "nailTrimming",
} as const

/**
 * Values must differ from those of the other sections: the group finder keeps one group per item,
 * and the later section would win.
 */
export const CHILD_CARE_ENTRY_SYMPTOM = {
  FEVER: "fever",
  WET_COUGH: "wetCough",
  DRY_COUGH: "dryCough",
  RUNNY_NOSE: "runnyNose",
  SORE_THROAT: "soreThroat",
  RED_OR_WATERY_EYES: "redOrWateryEyes",
  EAR_PAIN: "earPain",
  VOMITING: "vomiting",
  DIARRHEA: "diarrhea",
  CONSTIPATION: "constipation",
  RED_BOTTOM: "redBottom",
  ABDOMINAL_PAIN: "abdominalPain",
  LOSS_OF_APPETITE: "lossOfAppetite",
  TEETHING: "teething",
  FATIGUE: "fatigue",
  IRRITABILITY: "irritability",
  DISTURBED_SLEEP: "disturbedSleep",
  SKIN_RASH: "skinRash",
  ITCHING: "itching",
  EXCESSIVE_DROOLING: "excessiveDrooling",
} as const

/**
 * The group is found by the value, not the key: "firstTooth" leads to FIRST_TIMES, while a text
 * listed nowhere counts as a note.
 */
export const CHILD_CARE_ENTRY_FIRST_TIMES = {
  FIRST_SMILE: "firstSmile",
  FIRST_LAUGHS: "firstLaughs",
  FIRST_TOOTH: "firstTooth",
  FIRST_SOLID_MEAL: "firstSolidMeal",
  FIRST_FULL_NIGHT: "firstFullNight",
  FIRST_NIGHT_IN_OWN_ROOM: "firstNightInOwnRoom",
  FIRST_ROLL_BACK_TO_TUMMY: "firstRollBackToTummy",
  FIRST_ROLL_TUMMY_TO_BACK: "firstRollTummyToBack",
  FIRST_CRAWL_MOVEMENT: "firstCrawlMovement",
  FIRST_ON_ALL_FOURS: "firstOnAllFours",
  FIRST_TIME_SITTING: "firstTimeSitting",
  FIRST_STEPS: "firstSteps",
  FIRST_WORD: "firstWord",
  FIRST_MAMA: "firstMama",
  FIRST_PAPA: "firstPapa",
  FIRST_KISS: "firstKiss",
  FIRST_TIME_IN_POTTY: "firstTimeInPotty",
  FIRST_VACATION: "firstVacation",
  FIRST_DAYCARE_DAY: "firstDaycareDay",
} as const
