/*
 * Shows the track's title and a second line that holds either the artist or, after a failure, an
 * error text. It returns a fragment, so the spacing is up to the parent.
 */
import { useTranslation } from "react-i18next"

import type { TextProps } from "@/design/Text"
import { Text } from "@/design/Text"

import { useTrackPlayer } from "./useTrackPlayer"

/** What plays and who speaks; or that it can't be played, until the next try. */
export const TrackLines = ({ font, numberOfLines }: Pick<TextProps, "font" | "numberOfLines">) => {
  const { t } = useTranslation()
  const { state, activeTrack } = useTrackPlayer().playbackState
  const hasFailed = state === "failed"
  // The error takes the artist's place, gets a second row and is announced as an alert.
  const line = hasFailed ? t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR") : activeTrack?.artist
  return (
    <>
      <Text font={font} numberOfLines={numberOfLines}>
        {activeTrack?.title}
      </Text>
      {line ? (
        <Text
          font="bodySm"
          numberOfLines={hasFailed ? 2 : 1}
          role={hasFailed ? "alert" : undefined}
        >
          {line}
        </Text>
      ) : null}
    </>
  )
}
