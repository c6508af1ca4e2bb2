import { useEffect } from "react"

import { type ChildMonthContent, useAddChildProgressionTrackers } from "@/api/content/childMonths"

/** Marks a month as read each time it comes into view. */
export const useRecordMonthView = (month?: Pick<ChildMonthContent, "id"> | null) => {
  const { mutate } = useAddChildProgressionTrackers()
  const id = month?.id
  useEffect(() => {
    if (id) mutate({ childMonthContent: id })
  }, [id, mutate])
}
