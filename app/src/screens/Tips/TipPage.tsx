import type { ReactNode } from "react"

import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { HistoryPage, type PagePlace } from "@/content/reading/HistoryPager"
import { Loaded, type Reading } from "@/design/Loaded"
import { Loader } from "@/design/Loader"

interface TipReading<Tip> {
  /** Null when there is no tip for its day. */
  reading: Reading & { data?: Tip | null }
  children: (tip: Tip) => ReactNode
}

/** A tip, or what stands in its place until it is there. */
export const LoadedTip = <Tip,>({ reading, children }: TipReading<Tip>) =>
  reading.data ? (
    children(reading.data)
  ) : (
    <Loaded reading={reading}>
      <EmptyListExplorer style={{ padding: 24 }} />
    </Loaded>
  )

interface TipPageProps<Tip> extends TipReading<Tip>, PagePlace {
  voice?: ReactNode
}

/** The page of one day or week. One that hasn't been in front yet costs next to nothing. */
export const TipPage = <Tip,>({ reading, children, voice, ...place }: TipPageProps<Tip>) =>
  reading.data || place.activeTab ? (
    <HistoryPage {...place} voice={voice}>
      <LoadedTip reading={reading}>{children}</LoadedTip>
    </HistoryPage>
  ) : (
    <Loader size="lg" style={{ flex: 1 }} />
  )
