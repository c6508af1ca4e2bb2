import type { ReactNode } from "react"

import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"

import { HistoryPage, type PagePlace } from "./HistoryPager"
import { LoadedText, type LoadedTextProps } from "./LoadedText"

interface HistoryTextProps<Item> extends LoadedTextProps<Item>, PagePlace {
  /** Reads it aloud. */
  voice: (item: Item) => ReactNode
}

/** A page of the pager with its text, which is asked for once the page is in front. */
export const HistoryText = <Item,>({
  reading,
  empty,
  voice,
  children,
  ...place
}: HistoryTextProps<Item>) => {
  // Forty loaders that nobody sees would keep the device busy.
  if (!reading.data && !place.activeTab)
    return place.isBeside ? <Loader size="lg" style={{ flex: 1 }} /> : <Stack />
  return (
    <HistoryPage {...place} voice={reading.data && voice(reading.data)}>
      <LoadedText reading={reading} empty={empty}>
        {children}
      </LoadedText>
    </HistoryPage>
  )
}
