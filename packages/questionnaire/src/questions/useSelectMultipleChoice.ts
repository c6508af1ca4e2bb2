import { useState } from "react"
import type { QuestionOption } from "../engine/index.ts"

type Selection = Record<string, boolean>

const getSelectedKeys = (selection: Selection) =>
  Object.keys(selection).filter(key => selection[key])

/**
 * Adds or removes a choice. If only one is allowed, a new one replaces it; otherwise a choice
 * beyond the limit is ignored.
 */
export const toggleChoice = (selection: Selection, key: string, maxSelection = 0): Selection => {
  if (maxSelection === 1)
    return Object.fromEntries(
      Object.keys(selection).map(each => [each, each === key && !selection[key]]),
    )
  const next = { ...selection, [key]: !selection[key] }
  return maxSelection && getSelectedKeys(next).length > maxSelection ? selection : next
}

export const useSelectMultipleChoice = (options: QuestionOption[], maxSelection = 0) => {
  const [selection, setSelection] = useState<Selection>(() =>
    Object.fromEntries(options.map(({ key }) => [key, false])),
  )
  const selectedKeys = getSelectedKeys(selection)
  return {
    selection,
    selectedKeys,
    isFull: maxSelection > 1 && selectedKeys.length >= maxSelection,
    press: (key: string) => setSelection(current => toggleChoice(current, key, maxSelection)),
  }
}
