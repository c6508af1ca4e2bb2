/*
 * Draws one card of the restart row and handles its three actions: play or pause, dismiss, and
 * open. RestartMasterClassCard works out the restart point, compares the shared player's state
 * with its masterclass and does the logging, saving and navigating. RestartMasterClassCardUI gets
 * finished values and callbacks and holds no state of its own. Playback starts at the same episode
 * and position from which the progress bar is counted.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { useTranslation } from "react-i18next"

import { logMasterclassPlayTrack, logMasterclassSelect } from "@/analytics/contentEvents"
import type { MasterclassDetail } from "@/api/content/contentFormatters"
import { saveTrackProgress } from "@/api/content/viewedContent"
import type { MasterclassProgress } from "@/api/content/viewedRecords"
import { playEpisode } from "@/content/audio/masterclassQueue"
import { useTrackPlayer } from "@/content/audio/useTrackPlayer"
import { ProgressBar } from "@/design/bars/ProgressBar"
import { Card } from "@/design/Card"
import { IconButton } from "@/design/IconButton"
import { Image } from "@/design/Image"
import { usePopup } from "@/design/overlays/Popup"
import { PlayButton } from "@/design/PlayButton"
import { Stack } from "@/design/Stack"
import { Text } from "@/design/Text"
import { type AccentName, colorTokens, DEVICE_CONSTANTS } from "@/design/tokens"
import { navigate } from "@/navigation/navigate"
import { COMMON_SCREEN_STACK } from "@/navigation/routes"
import { useRouteName } from "@/navigation/useScreenParams"

import { getRestartData } from "./restartPoint"

/**
 * Exported because the row needs the same width to lay out its items.
 */
export const ITEM_WIDTH = DEVICE_CONSTANTS.WINDOW_WIDTH / 2
const HEIGHT = 260
/**
 * 32 wider than the card and placed 16 to the left, so the circle juts out by 16 on both sides.
 * With a window of 390 the card is 195 wide and the circle 227, half of it below the lower edge.
 */
const CIRCLE = ITEM_WIDTH + 32

interface RestartMasterClassCardUIProps {
  expert?: string
  photo?: string | null
  title: string
  accent: AccentName
  isPlaying: boolean
  /**
   * From 0 to 100, fractions allowed. The bar rounds up, so 0.2 already shows as 1.
   */
  percentage: number
  onTogglePlay: () => void
  onDiscard: () => void
  onPress: () => void
}

const RestartMasterClassCardUI = ({
  expert,
  photo,
  title,
  accent,
  isPlaying,
  percentage,
  onTogglePlay,
  onDiscard,
  onPress,
}: RestartMasterClassCardUIProps) => {
  const { t } = useTranslation()
  // The lower overlay spans the card's whole width. Its box-none lets touches between the controls
  // fall through to the card, which would otherwise not open from there.
  return (
    <Stack accentScope={accent}>
      <Card
        height={HEIGHT}
        paddingTop={24}
        color="accentSecondary"
        aria-label={[title, expert].filter(Boolean).join(", ")}
        onPress={onPress}
      >
        <Stack.Absolute
          bottom={-CIRCLE / 2}
          left={-16}
          width={CIRCLE}
          height={CIRCLE}
          radius="round"
          color="accentPrimary"
        />
        <Stack gap={4} paddingLeft={8} paddingRight={8}>
          {expert && (
            <Text
              font="bodyMdBold"
              align="center"
              numberOfLines={2}
              style={{ marginHorizontal: 24 }}
            >
              {expert}
            </Text>
          )}
          <Text font="h3" align="center" numberOfLines={2}>
            {title}
          </Text>
        </Stack>
        {photo && (
          <Image
            source={photo}
            contentFit="contain"
            style={{ position: "absolute", bottom: 0, left: 0, right: 0, height: "70%" }}
          />
        )}
      </Card>
      {/* Beside the card, not inside: a screen reader reaches no button within a button. */}
      <Stack.Absolute bottom={0} left={0} right={0} pointerEvents="box-none">
        <Stack.Row align="center" gap={8} padding={16} pointerEvents="box-none">
          <PlayButton
            isPlaying={isPlaying}
            variant="secondary"
            hitSlop={12}
            aria-label={title}
            onPress={onTogglePlay}
          />
          <ProgressBar
            progress={Math.ceil(percentage)}
            customForegroundColor={colorTokens.surface.primary}
            style={{ flex: 1, height: 8, backgroundColor: colorTokens.surface.subtleInverse }}
          />
        </Stack.Row>
      </Stack.Absolute>
      <Stack.Absolute top={4} right={4}>
        <IconButton
          name="close"
          variant="ghost"
          hitSlop={16}
          aria-label={t("TOOLS.HOME.ACTIONS.DISMISS", { tool: title })}
          onPress={onDiscard}
        />
      </Stack.Absolute>
    </Stack>
  )
}

interface RestartMasterClassCardProps {
  masterclass: MasterclassDetail
  /**
   * Without it the restart point is the first episode at position 0.
   */
  progress?: MasterclassProgress
  accent: AccentName
}

/** A masterclass that goes on where it was left. */
export const RestartMasterClassCard = ({
  masterclass,
  progress,
  accent,
}: RestartMasterClassCardProps) => {
  const { t } = useTranslation()
  const client = useQueryClient()
  const displayText = usePopup()
  const screen = useRouteName()
  // Blocks a second dismissal while the first is being saved.
  const [isDiscarding, setIsDiscarding] = useState(false)
  const { player, playbackState } = useTrackPlayer()
  const { id, title, masterclass_expert: expert, age_levels, categories } = masterclass
  const { episode, position, percentage } = getRestartData(masterclass, progress)
  // Compares the masterclass and not the episode: whichever of its episodes is playing, the button
  // shows pause.
  const isPlaying =
    playbackState.state === "playing" && playbackState.activeTrack?.masterclassId === id
  // Shared by both log calls. Just the first age level and category are reported, and they are
  // undefined when the lists are empty.
  const about = {
    masterclass_id: id,
    age_level: age_levels[0]?.name,
    category: categories[0]?.slug,
  }

  const togglePlay = () => {
    // Pausing comes first, so it works without an episode and logs no new play.
    if (isPlaying) return player.pause()
    // A masterclass without tracks has nothing to start.
    if (!episode) return
    void logMasterclassPlayTrack({
      ...about,
      masterclass_title: title,
      expert: expert?.name ?? "",
      track_id: episode.id,
      track_order: episode.order,
      track_access: episode.access ?? "all",
      from: "restartMasterclass",
    })
    // The position is the elapsed time of the episode heard last, or 0 if that episode is no
    // longer among the tracks.
    playEpisode(masterclass, episode, position)
  }

  const discard = async () => {
    // The mark is stored on a track, so without an episode there is nothing to save it on.
    if (!episode || isDiscarding) return
    // What goes on playing would bring the masterclass back.
    if (isPlaying) player.pause()
    setIsDiscarding(true)
    // One discarded track is enough for isBeingRead to turn the whole masterclass down, so marking
    // the restart episode takes the card out of the row once the records carry the mark.
    const isSaved = await saveTrackProgress(client, { track: episode.id, discard: true }, id)
    // Released after a refused save as well, so that the user can try again.
    setIsDiscarding(false)
    if (!isSaved) displayText(t("GLOBAL.NO_RESOURCE.DESCRIPTION_ERROR"), "error")
  }

  const open = () => {
    // The log call isn't awaited, so opening doesn't wait for it.
    void logMasterclassSelect({ ...about, expert: expert?.name, title, screen })
    // MasterClassScreen takes the id from this object and queries the details by it.
    navigate(COMMON_SCREEN_STACK.MASTERCLASS_SCREEN, { masterclass })
  }

  return (
    <RestartMasterClassCardUI
      expert={expert?.name}
      photo={expert?.photo?.url}
      title={title}
      accent={accent}
      isPlaying={isPlaying}
      percentage={percentage}
      onTogglePlay={togglePlay}
      onDiscard={() => void discard()}
      onPress={open}
    />
  )
}
