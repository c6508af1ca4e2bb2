/*
 * Draws a week as columns of hour tiles in a single SVG and turns touches on it into a time and an
 * entry. Geometry comes from the tile helpers, which serve drawing and hit testing alike, so what
 * is tapped matches what is seen. A touch sets the pressed tile for the highlight, and a tap
 * reports to the caller. The exported component is memoized by shallow comparison, so `week`,
 * `data` and the handler should keep their identity while nothing changes.
 */
import { memo, useId, useState } from "react"
import { StyleSheet, View } from "react-native"
import { toPen } from "@/design/legible"
import { roundedBox } from "@/design/pathShapes"
import { type AccentName, colorTokens, fontTokens } from "@/design/tokens"
import { getDayText, localDate } from "@/domain/dates"
import { capitalize } from "@/domain/text"
import { ClipPath, Defs, G, Path, Rect, Svg } from "@/platform/media/svg"
import { CenteredSkiaText } from "@/trackers/charts/CenteredSkiaText"
import { useTouchGesture } from "@/trackers/charts/useTouchGesture"
import { EntryBox, type WeekCalendarEntry } from "./EntryBox"
import {
  ALL_TILES,
  entryAt,
  GRID_HEIGHT,
  GRID_WIDTH,
  TILE_HEIGHT,
  TILE_RADIUS,
  TILE_WIDTH,
  TIME_LABEL_WIDTH,
  type Tile,
  tileAt,
  tileLeft,
  tileTop,
  timeTop,
} from "./tiles"

/** By day ("YYYY-MM-DD") and hour ("0" to "23"); days and hours without entries are left out. */
export type WeekCalendarData<Entry extends WeekCalendarEntry = WeekCalendarEntry> = {
  [day: string]: { [hour: string]: readonly Entry[] } | undefined
}

/**
 * The position of a day in `week` is its column, and `Tile.day` is that index, not a date.
 */
export type CalendarProps<Entry extends WeekCalendarEntry> = {
  /** Seven days, oldest first. */
  week: readonly string[]
  data: WeekCalendarData<Entry>
  /** Receives the tapped hour, in milliseconds since 1970, and the entry under the finger. */
  onTilePress?: (time: number, entry?: Entry) => void
  tileBackground?: AccentName
}

const tilePath = ({ day, hour }: Tile) =>
  roundedBox(tileLeft(day), tileTop(hour), TILE_WIDTH, TILE_HEIGHT, TILE_RADIUS)

/**
 * Joined once, when the module loads. The same path paints the background of all tiles and clips
 * the entries, so a box can't show in the gaps between tiles.
 */
const TILES_PATH = ALL_TILES.map(tilePath).join("")
/**
 * Every third hour. 24 has no tile of its own and marks the end of the last one.
 */
const LABELLED_HOURS = [0, 3, 6, 9, 12, 15, 18, 21, 24]
const HOUR_FONT = fontTokens.bodyXs
const WEEKDAY_FONT = { ...fontTokens.bodyXs, fontSize: 15 }

const CalendarLabels = ({ week }: { week: readonly string[] }) => (
  <>
    {LABELLED_HOURS.map(hour => (
      <CenteredSkiaText
        key={hour}
        x={0}
        tileWidth={TIME_LABEL_WIDTH}
        y={tileTop(hour) + 2}
        text={`${String(hour).padStart(2, "0")}:00`}
        font={HOUR_FONT}
        color={colorTokens.content.primary}
      />
    ))}
    {week.map((day, column) => {
      const place = {
        x: tileLeft(column),
        tileWidth: TILE_WIDTH,
        color: colorTokens.content.primary,
      }
      return (
        <G key={day}>
          <CenteredSkiaText {...place} y={10} font={HOUR_FONT} text={localDate(day).format("D")} />
          <CenteredSkiaText
            {...place}
            y={30}
            font={WEEKDAY_FONT}
            text={capitalize(localDate(day).format("dd"))}
          />
        </G>
      )
    })}
  </>
)

/** A line across today's column, at the time when the grid was first shown. */
const CurrentTime = ({ week }: { week: readonly string[] }) => {
  // The initializer runs once, so the line doesn't move on later renders.
  const [now] = useState(() => localDate())
  // Gives -1 if the week shown doesn't contain today, and then no line is drawn.
  const column = week.indexOf(getDayText(now))
  if (column < 0) return null
  // Minutes become a fraction of an hour: 14:30 is 14 + 30 / 60 = 14.5.
  return (
    <Rect
      x={tileLeft(column)}
      y={timeTop(now.hour() + now.minute() / 60)}
      width={TILE_WIDTH}
      height={2}
      fill={toPen(colorTokens.surface.danger)}
    />
  )
}

const CalendarGrid = <Entry extends WeekCalendarEntry>({
  week,
  data,
  onTilePress,
  tileBackground = "lilac",
}: CalendarProps<Entry>) => {
  // Unique for each grid, so that several on one screen don't refer to each other's clip path.
  const clipId = useId()
  const [pressedTile, setPressedTile] = useState<Tile>()
  // Goes from column to date to hour; the numeric hour finds the text key, as 9 becomes "9". A
  // missing day or hour gives an empty list, so drawing and tapping need no checks of their own.
  const entriesOf = ({ day, hour }: Tile) => data[week[day]]?.[hour] ?? []

  const tapHandlers = useTouchGesture({
    onStart: place => setPressedTile(tileAt(place)),
    onEnd: () => setPressedTile(undefined),
    onTouch: place => {
      const tile = tileAt(place)
      // A touch can land outside the tiles, for instance on a label; it is then ignored.
      if (!tile) return
      // Built from the date and the hour of the tile: column 2 and hour 9 give nine o'clock on
      // `week[2]`. The height of the finger within the tile affects only which entry is found.
      const time = localDate(week[tile.day]).hour(tile.hour).valueOf()
      onTilePress?.(time, entryAt(entriesOf(tile), place, tile.hour))
    },
  })

  // Later elements cover earlier ones: tiles, the pressed tile, entries, then the line for the
  // current time. Entry keys include the tile, so `dataId` needs to be unique only within an hour.
  return (
    <View {...tapHandlers} testID="weekCalendarGrid" style={styles.grid}>
      <Svg width={GRID_WIDTH} height={GRID_HEIGHT}>
        <Defs>
          <ClipPath id={clipId}>
            <Path d={TILES_PATH} />
          </ClipPath>
        </Defs>
        <CalendarLabels week={week} />
        <Path d={TILES_PATH} fill={colorTokens.accent[tileBackground].tertiary} />
        {pressedTile && <Path d={tilePath(pressedTile)} fill={colorTokens.surface.subtle} />}
        <G clipPath={`url(#${clipId})`}>
          {ALL_TILES.flatMap(tile =>
            entriesOf(tile).map(entry => (
              <EntryBox
                key={`${tile.day}-${tile.hour}-${entry.dataId}`}
                entry={entry}
                xOffset={tileLeft(tile.day)}
                yOffset={tileTop(tile.hour)}
              />
            )),
          )}
        </G>
        <CurrentTime week={week} />
      </Svg>
    </View>
  )
}

/** The hours of seven days as tiles, on one drawing surface. */
export const Calendar = memo(CalendarGrid) as typeof CalendarGrid

/**
 * With "box-only" the view itself receives the touches and not the drawing inside it, so the
 * handlers get them all in one place.
 */
const styles = StyleSheet.create({
  grid: { alignSelf: "center", margin: 4, userSelect: "none", pointerEvents: "box-only" },
})
