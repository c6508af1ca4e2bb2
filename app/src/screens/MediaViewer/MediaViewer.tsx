/*
 * Pages through the media of a message in a modal window, with a header on top. The list writes to
 * the `mediaViewer` slice: the page that comes into view becomes `current`, and a press on a
 * picture flips `showActions`. The viewer reads both to decide on the header, and a video page
 * reads `current` to decide whether to mount its player. The header's measured height goes the
 * other way, down to the video pages. Without a message nothing is rendered.
 */
import type { KitMediaItem, KitMessage, ParticipantsCollection } from "@qel/chat-kit"
import { memo, useCallback, useState } from "react"
import { useTranslation } from "react-i18next"
import { FlatList, type FlatListProps, StyleSheet, useWindowDimensions, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { VideoPlayer } from "@/content/video/VideoPlayer"
import { Fade } from "@/design/Fade"
import { Modal } from "@/design/overlays/Modal"
import { getTimeText } from "@/domain/clockTime"
import { useAppDispatch, useAppSelector, useAppStore } from "@/store/hooks"
import { mediaViewerCreators } from "@/store/slices/mediaViewer"
import { MediaViewerHeader } from "./MediaViewerHeader"
import { ZoomableImage } from "./ZoomableImage"

type ViewableHandler = NonNullable<FlatListProps<KitMediaItem>["onViewableItemsChanged"]>

/** Plays only while the video is visible. */
const VideoPage = ({ item, top }: { item: KitMediaItem; top: number }) => {
  const { bottom } = useSafeAreaInsets()
  // Selecting a boolean instead of the item means that a page renders again only when it becomes
  // current or stops being so. Neighbouring pages that the list keeps mounted have no player.
  const isCurrent = useAppSelector(state => state.mediaViewer.current?.id === item.id)
  return (
    <View style={[styles.fill, { paddingTop: top }]}>
      {isCurrent && <VideoPlayer videoUri={item.uri} contentStyle={{ marginBottom: bottom }} />}
    </View>
  )
}

interface ImageListProps {
  media: KitMediaItem[]
  initialIndex: number
  headerHeight: number
}

/** Memoized: it doesn't render when the header comes and goes. */
const ImageList = memo(({ media, initialIndex, headerHeight }: ImageListProps) => {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const store = useAppStore()
  const { width, height: windowHeight } = useWindowDimensions()
  // The window's height is a first guess, until the list reports its own in `onLayout`. Pages need
  // it as a number to centre their content.
  const [height, setHeight] = useState(windowHeight)
  // Turns off paging while a picture is zoomed or pinched; otherwise a drag across it would also
  // pull in the next page.
  const [isHeld, setIsHeld] = useState(false)

  // A FlatList doesn't accept a new viewability handler after it has been mounted, so this one has
  // to keep its identity across renders.
  const handleViewable = useCallback<ViewableHandler>(
    ({ viewableItems }) => {
      // With no page at least half visible, the last medium stays current, and its header and
      // player with it.
      if (!viewableItems.length) return
      dispatch(mediaViewerCreators.reset())
      dispatch(mediaViewerCreators.setCurrentMedia(viewableItems[0].item))
    },
    [dispatch],
  )

  const toggleHeader = () => {
    // Read at the time of the press, not with a selector, which would render the whole list again
    // at each toggle.
    const { showActions } = store.getState().mediaViewer
    dispatch(mediaViewerCreators.setShowActions(!showActions))
  }

  const renderPage = ({ item, index }: { item: KitMediaItem; index: number }) => (
    <View style={[styles.page, { width, height }]}>
      {item.type === "video" && <VideoPage item={item} top={headerHeight} />}
      {item.type === "image" && (
        <ZoomableImage
          uri={item.uri}
          label={`${t("CHAT.DISCUSSION.ATTACHMENT")} ${index + 1}/${media.length}`}
          onHold={setIsHeld}
          onPress={toggleHeader}
        />
      )}
    </View>
  )

  return (
    <FlatList
      testID="mediaPages"
      horizontal
      pagingEnabled
      scrollEnabled={!isHeld}
      showsHorizontalScrollIndicator={false}
      data={media}
      keyExtractor={item => item.id}
      renderItem={renderPage}
      initialScrollIndex={initialIndex}
      getItemLayout={(_data, index) => ({ length: width, offset: width * index, index })}
      initialNumToRender={1}
      windowSize={3}
      viewabilityConfig={VIEWABILITY}
      onViewableItemsChanged={handleViewable}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={StyleSheet.absoluteFill}
    />
  )
})

/**
 * Kept outside the component because a FlatList refuses a changed viewability configuration. A
 * page counts as visible once half of it is in view.
 */
const VIEWABILITY = { itemVisiblePercentThreshold: 50 }

export interface MediaViewerProps {
  isVisible: boolean
  /** The index of the picture that is shown first. */
  initialIndex?: number
  message?: Pick<KitMessage, "media" | "participantId" | "date">
  participants: ParticipantsCollection
  onClose: () => void
}

const Viewer = ({
  message,
  participants,
  initialIndex = 0,
  onClose,
}: Omit<MediaViewerProps, "isVisible" | "message"> &
  Required<Pick<MediaViewerProps, "message">>) => {
  // Only pictures pass on presses that toggle the header, so it is shown for a video whatever
  // `showActions` says; otherwise there would be no way to bring it back.
  const { current, showActions } = useAppSelector(state => state.mediaViewer)
  // Zero until the header has been laid out. Videos start below it, while pictures lie beneath it.
  const [headerHeight, setHeaderHeight] = useState(0)
  // Absent media count as an empty list. The first index is then limited to the list: with 3
  // media, 5 becomes 2, and with none it becomes 0 instead of -1.
  const media = message.media ?? []
  return (
    <View style={styles.surface}>
      <ImageList
        media={media}
        initialIndex={Math.min(initialIndex, Math.max(0, media.length - 1))}
        headerHeight={headerHeight}
      />
      <Fade isVisible={showActions || current?.type === "video"} style={styles.header}>
        <MediaViewerHeader
          sender={participants[message.participantId]?.name ?? ""}
          date={getTimeText(message.date)}
          onClose={onClose}
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        />
      </Fade>
    </View>
  )
}

/** Shows the pictures and videos of a message over the whole screen. */
export const MediaViewer = ({ isVisible, message, onClose, ...props }: MediaViewerProps) =>
  message ? (
    <Modal isVisible={isVisible} onClose={onClose} animationType="fade">
      <Viewer {...props} message={message} onClose={onClose} />
    </Modal>
  ) : null

const styles = StyleSheet.create({
  surface: { flex: 1, backgroundColor: "#FFFFFF" },
  fill: { flex: 1 },
  page: { justifyContent: "center" },
  header: { position: "absolute", top: 0, left: 0, right: 0 },
})
