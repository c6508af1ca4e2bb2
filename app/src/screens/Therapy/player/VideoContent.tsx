/*
 * Fills a page of the chapter player with a film on a black ground, or with a loader as long as
 * the content has no video.
 */
import type { TherapyContent } from "@/api/therapyRecords"
import { VideoPlayer } from "@/content/video/VideoPlayer"
import { Loader } from "@/design/Loader"
import { Stack } from "@/design/Stack"

import type { PageProps } from "./ArticleContent"
import { CloseButton } from "./CloseButton"

type VideoContentProps = PageProps &
  Pick<TherapyContent, "video"> & {
    /** Begins when its page comes, and ends with it. */
    play: boolean
  }

/**
 * The player is mounted only while play is true, so of several video pages just the current one
 * holds a player.
 */
export const VideoContent = ({ top, onBackPress, video, play }: VideoContentProps) => (
  <Stack grow color="#000000">
    {!video && <Loader size="lg" color="primaryInverse" style={{ flex: 1 }} />}
    {video && play && (
      <VideoPlayer videoUri={video.url} contentStyle={{ top }}>
        <CloseButton variant="overlay" onPress={onBackPress} />
      </VideoPlayer>
    )}
  </Stack>
)
