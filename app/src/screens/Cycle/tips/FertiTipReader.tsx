/*
 * Holds the two halves of reading a tip: its body, which follows the state of the query, and the
 * button that speaks its content.
 */
import type { ReactNode } from "react"

import { logListenToContent } from "@/analytics/contentEvents"
import type { FertiTip } from "@/api/content/fertiTips"
import { EmptyListExplorer } from "@/content/EmptyListExplorer"
import { TextToSpeechButton } from "@/content/reading/TextToSpeechButton"
import { Loader } from "@/design/Loader"

import { FertiTipContent } from "./FertiTipContent"
import { describeTip } from "./useTrackFertiTip"

/**
 * The part of a query's result that the body needs, so that a query can be passed as it is.
 */
interface TipState {
  data?: FertiTip
  isError: boolean
  refetch: () => unknown
}

/** A tip, or what stands in its place until it is there. */
export const FertiTipBody = ({ data: tip, isError, refetch }: TipState) => {
  // The tip comes before the error, so that one already loaded stays on screen when a later
  // refetch fails.
  if (tip) return <FertiTipContent tip={tip} style={{ padding: 16 }} />
  // Reached only without a tip; retrying calls the query's own refetch.
  if (isError)
    return <EmptyListExplorer titleType="ERROR" descriptionType="ERROR" onRetry={refetch} />
  // Neither a tip nor an error: still waiting.
  return <Loader size="lg" style={{ flexGrow: 1 }} />
}

/** Reads a tip aloud. */
export const FertiTipVoice = ({ tip }: { tip?: FertiTip }): ReactNode =>
  tip?.content ? (
    <TextToSpeechButton
      content={tip.content}
      audio={tip.audio}
      title={tip.title ?? undefined}
      author={tip.author?.name}
      onPress={() => void logListenToContent({ content_type: "FertiTip", ...describeTip(tip) })}
    />
  ) : null
