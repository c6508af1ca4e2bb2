import { memo } from "react"

import type { BellyImage } from "@/api/bellyImages"

import { EmptyTab } from "./EmptyTab"
import { PictureTab } from "./PictureTab"

interface MonthTabProps {
  month: number
  picture?: BellyImage
}

/** Swiping moves nine of them at once: each is drawn again for its own picture only. */
export const MonthTab = memo(({ month, picture }: MonthTabProps) =>
  picture ? <PictureTab key={picture.id} picture={picture} /> : <EmptyTab month={month} />,
)
