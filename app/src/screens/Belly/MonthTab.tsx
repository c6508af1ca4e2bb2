import { memo } from "react"

import type { BellyImage } from "@/api/bellyImages"

import { EmptyTab } from "./EmptyTab"
import { PictureTab } from "./PictureTab"

interface MonthTabProps {
  month: number
  picture?: BellyImage
}

/** Memoized: nine are mounted, and swiping would render them all. */
export const MonthTab = memo(({ month, picture }: MonthTabProps) =>
  picture ? <PictureTab key={picture.id} picture={picture} /> : <EmptyTab month={month} />,
)
