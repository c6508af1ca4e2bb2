/*
 * Draws a message's pictures and videos as one bubble: a single item keeps its own aspect ratio,
 * several become a grid of square cells. MediaMessage picks the layout, MediaCell draws one
 * thumbnail and reports presses, and DateArea lays the time over the last cell shown. The real
 * ratio of a single picture is known only after loading, so it is kept in state to redraw this
 * message and in a module-wide map that gives later mounts the right shape at once. Presses reach
 * the host with the message, the item's index and a view to measure.
 */
import { Pressable } from "@qel/theming"
import { type ReactNode, useRef, useState } from "react"
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native"
import { Circle, Path, Svg } from "react-native-svg"
import type { KitMediaItem, KitMessage } from "../records.ts"
import { useChatContext } from "./context.tsx"
import {
  getPictureSize,
  type PictureLoadEvent,
  type PictureProps,
  useImageComponent,
} from "./images.tsx"
import { type GradientStop, LinearGradient } from "./LinearGradient.tsx"
import type { MessageProps, PressedView } from "./messageProps.ts"
import { SpokenSender } from "./SpokenSender.tsx"
import { TimeIndicator } from "./text.tsx"
import { createStyles, useTheme } from "./theme.ts"

/** The most cells shown of a message; the last one tells how many more there are. */
const MAX_CELLS = 5
/**
 * Width divided by height, used until a picture has loaded. Being below 1 it counts as upright: at
 * a message width of 300 the cell is 225 wide and 400 high.
 */
const UNKNOWN_RATIO = 0.5625

/**
 * The aspect ratios of pictures seen before, by address, so that they don't move the list again.
 */
const knownRatios = new Map<string, number>()

type HintSize = "sm" | "md"
const HINT_WIDTHS: Record<HintSize, number> = { sm: 32, md: 48 }

/** Marks a video. */
export const VideoHint = ({ size = "md" }: { size?: HintSize }) => (
  <View style={[StyleSheet.absoluteFill, fixedStyles.centred]} pointerEvents="none">
    <Svg width={HINT_WIDTHS[size]} height={HINT_WIDTHS[size]} viewBox="0 0 48 48">
      <Circle cx="24" cy="24" r="24" fill="#000000" fillOpacity="0.5" />
      <Path d="M19 15v18l15-9z" fill="#FFFFFF" />
    </Svg>
  </View>
)

/**
 * The darkness grows over the first three quarters and then stays level, so the last quarter is an
 * even ground for the time.
 */
const SHADE: GradientStop[] = [
  { offset: "0%", stopColor: "#000000", stopOpacity: 0 },
  { offset: "75%", stopColor: "#000000", stopOpacity: 0.8 },
  { offset: "100%", stopColor: "#000000", stopOpacity: 0.8 },
]

/**
 * Everything except `date` goes on to TimeIndicator, which hands it to the host's components
 * before and after the time.
 */
interface DateAreaProps {
  date: string
  message: KitMessage
  isFromUser: boolean
}

/** The time, over the bottom of a picture. */
export const DateArea = ({ date, ...part }: DateAreaProps) => (
  <View style={fixedStyles.dateArea} pointerEvents="none">
    <LinearGradient width="100%" height={56} config={SHADE} />
    <View style={fixedStyles.date}>
      <TimeIndicator isoDate={date} textColor={useTheme().colors.dateColor} {...part} />
    </View>
  </View>
)

interface CellProps {
  item: KitMediaItem
  style: StyleProp<ViewStyle>
  onPress: (view: PressedView) => void
  hint?: HintSize
  onLoad?: PictureProps["onLoad"]
  children?: ReactNode
  /** Added to the spoken name of the picture or video. */
  label: string
}

/**
 * The cell's size comes from `style` alone, as the picture is laid out absolutely and can't
 * stretch it. With an empty thumbnail the background colour and overlays remain. Children are
 * drawn after the picture and thus above it, and a video's symbol comes above both.
 */
const MediaCell = ({ item, style, onPress, hint, onLoad, label, children }: CellProps) => {
  const Image = useImageComponent()
  const { texts } = useChatContext()
  const { colors } = useTheme()
  const view = useRef<View>(null)
  const isVideo = item.type === "video"
  return (
    <Pressable
      ref={view}
      accessibilityLabel={`${isVideo ? texts.video : texts.photo}${label}`}
      onPress={() => onPress(view)}
      style={[fixedStyles.cell, { backgroundColor: colors.borderColor }, style]}
    >
      {item.thumbnail ? (
        <Image
          source={{ uri: item.thumbnail }}
          resizeMode="cover"
          resizeMethod="resize"
          onLoad={onLoad}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      {children}
      {isVideo && hint && <VideoHint size={hint} />}
    </Pressable>
  )
}

/** The widths of the cells for a number of pictures, as shares of the bubble's width. */
const getCellShares = (count: number): number[] =>
  count === 3
    ? [2 / 3, 1 / 3, 1 / 3]
    : [1 / 2, 1 / 2, ...(count === 4 ? [1 / 2, 1 / 2] : [1 / 3, 1 / 3, 1 / 3])]

/** The pictures and videos of a message as one bubble. */
export const MediaMessage = ({ message, isFromUser, style, onPress }: MessageProps) => {
  const { texts } = useTheme()
  const styles = useStyles()
  const time = useChatContext().formatTime(message.date)
  // Handed to the host for a press on any cell of the grid, whereas a single picture hands over
  // its own cell.
  const grid = useRef<View>(null)
  // Needed beside `knownRatios`, since writing to a map doesn't make React draw again.
  const [loadedRatio, setLoadedRatio] = useState<number>()
  const { maxMessageWidth: width } = useTheme().dimensions
  const gap = useTheme().margins.min
  const media = message.media ?? []
  const count = media.length
  // Has to stay below the hooks: React needs the same hooks on each render, also when an empty
  // message gets its media later.
  if (count === 0) return null

  const dateArea = <DateArea date={message.date} message={message} isFromUser={isFromUser} />
  // With 7 items the last cell shown is index 4 and `hidden` is 2. With 3 items `hidden` is -2,
  // hence the tests for more than 0.
  const lastShown = Math.min(count, MAX_CELLS) - 1
  const hidden = count - MAX_CELLS

  const shares = getCellShares(count)
  // The cell under the "+2" count gets no symbol, as both would stand in its middle. Large cells
  // get the large symbol.
  const hint = (index: number): HintSize | undefined => {
    if (index === lastShown && hidden > 0) return undefined
    return count <= 2 || (count === 3 && index === 0) ? "md" : "sm"
  }
  const cell = (index: number) => {
    // Taking one gap off each cell makes the rows equally long. At a width of 300 and a gap of 4,
    // two cells give 146 + 4 + 146 = 296 and three give 96 + 4 + 96 + 4 + 96 = 296. With three
    // items the large cell is 196 high, just as the two small ones with their gap.
    const side = width * shares[index] - gap
    return (
      <MediaCell
        key={media[index].id}
        item={media[index]}
        label={` ${index + 1}/${count}, ${time}`}
        hint={hint(index)}
        onPress={() => onPress?.(message, index, grid)}
        style={{ width: side, height: side }}
      >
        {index === lastShown && hidden > 0 && <View style={styles.cover} />}
        {index === lastShown && dateArea}
        {index === lastShown && hidden > 0 && (
          <View style={styles.more}>
            <Text style={texts.seeMoreMedia} maxFontSizeMultiplier={1.3}>{`+${hidden}`}</Text>
          </View>
        )}
      </MediaCell>
    )
  }

  if (count === 1) {
    const { thumbnail } = media[0]
    const ratio = loadedRatio ?? knownRatios.get(thumbnail) ?? UNKNOWN_RATIO
    const readRatio = (event: PictureLoadEvent) => {
      const size = getPictureSize(event)
      // Zero or NaN would give a ratio that can't be laid out, so the previous one stays.
      if (!size || !(size.width > 0 && size.height > 0)) return
      knownRatios.set(thumbnail, size.width / size.height)
      setLoadedRatio(size.width / size.height)
    }
    // A picture wider than high takes the full width, others three quarters of it. At 300, a
    // picture of 1600 by 900 becomes 300 by about 169, and one of 900 by 1600 becomes 225 by 400.
    return (
      <View style={[styles.bubble, style]}>
        <SpokenSender />
        <MediaCell
          item={media[0]}
          label={`, ${time}`}
          hint="md"
          onLoad={readRatio}
          onPress={view => onPress?.(message, 0, view)}
          style={{ width: ratio > 1 ? width : 0.75 * width, aspectRatio: ratio }}
        >
          {dateArea}
        </MediaCell>
      </View>
    )
  }

  // Three items stand as one large cell beside two stacked ones. Otherwise two are on top and up
  // to three below, where adding 2 turns the index within the slice back into that within `media`.
  return (
    <View ref={grid} style={[styles.bubble, styles.rows, style]}>
      <SpokenSender />
      {count === 3 ? (
        <View style={styles.row}>
          {cell(0)}
          <View style={styles.rows}>
            {cell(1)}
            {cell(2)}
          </View>
        </View>
      ) : (
        <>
          <View style={styles.row}>
            {cell(0)}
            {cell(1)}
          </View>
          {count > 3 && (
            <View style={styles.row}>
              {media.slice(2, MAX_CELLS).map((_item, index) => cell(index + 2))}
            </View>
          )}
        </>
      )}
    </View>
  )
}

const fixedStyles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center" },
  cell: { overflow: "hidden" },
  dateArea: { position: "absolute", left: 0, right: 0, bottom: 0 },
  date: { position: "absolute", left: 12, right: 12, bottom: 8 },
})

/**
 * Hidden overflow on the bubble cuts the outer cells to its rounded corners, including corners
 * that `style` changes for a series.
 */
const useStyles = createStyles(({ colors, dimensions, margins }) => ({
  bubble: {
    maxWidth: dimensions.maxMessageWidth,
    alignSelf: "flex-start",
    alignItems: "center",
    borderRadius: dimensions.borderRadius,
    overflow: "hidden",
  },
  rows: { gap: margins.min },
  row: { flexDirection: "row", gap: margins.min },
  cover: { position: "absolute", inset: 0, backgroundColor: colors.backgroundColorSeeMore },
  more: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
}))
