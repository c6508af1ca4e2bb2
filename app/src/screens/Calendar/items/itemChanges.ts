interface DayItem {
  id: number
  symptom: string
}

/** What the user has ticked and unticked, by item; the rest is as it is stored. */
export type Ticks = Readonly<Record<string, boolean | undefined>>

export const isItemTicked = (ticks: Ticks, stored: readonly DayItem[], item: string) =>
  ticks[item] ?? stored.some(({ symptom }) => symptom === item)

/** The difference between a day as the user wants it and as it is stored. */
export const getItemChanges = <Item extends DayItem>(ticks: Ticks, stored: readonly Item[]) => {
  const isStored = (item: string) => stored.some(({ symptom }) => symptom === item)
  return {
    added: Object.keys(ticks).filter(item => ticks[item] && !isStored(item)),
    /** An item can be stored twice: both go. */
    removed: stored.filter(({ symptom }) => ticks[symptom] === false),
  }
}
