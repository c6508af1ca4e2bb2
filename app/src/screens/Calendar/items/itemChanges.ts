interface DayItem {
  id: number
  symptom: string
}

/** The items that the user has ticked or unticked. Others are as stored. */
export type Ticks = Readonly<Record<string, boolean | undefined>>

export const isItemTicked = (ticks: Ticks, stored: readonly DayItem[], item: string) =>
  ticks[item] ?? stored.some(({ symptom }) => symptom === item)

/** The items to add and remove, so that a day is stored as the user wants it. */
export const getItemChanges = <Item extends DayItem>(ticks: Ticks, stored: readonly Item[]) => {
  const isStored = (item: string) => stored.some(({ symptom }) => symptom === item)
  return {
    added: Object.keys(ticks).filter(item => ticks[item] && !isStored(item)),
    /** An item can be stored twice: both are removed. */
    removed: stored.filter(({ symptom }) => ticks[symptom] === false),
  }
}
